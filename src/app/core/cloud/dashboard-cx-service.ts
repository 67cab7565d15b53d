import { inject, Service } from '@angular/core';
import { FirebaseService } from './firebase-service';

/** Settings of the loyalty catalogue. What can't be read counts as not there. */
@Service()
export class DashboardCxService {
  private readonly cloud = inject(FirebaseService);

  /** Address of the catalogue of special redemptions, a PDF. */
  async getPdfUrl(): Promise<string | null> {
    try {
      const catalogue = await this.cloud.getRowDocument<{ url?: string }>('vantaCatalog', 'pdfQuendara');
      return catalogue?.url ?? null;
    } catch (failure) {
      console.error("The catalogue's address could not be read", failure);
      return null;
    }
  }

  async obtenerBannerText(categoryId: string): Promise<string | null> {
    try {
      const [category] = await this.cloud
        .getFirebaseCollection<{ bannerText?: string }>('productCategories')
        .where('categoryId', '==', categoryId)
        .limit(1)
        .documents();
      return category?.data.bannerText ?? null;
    } catch (failure) {
      console.error("The category's banner could not be read", failure);
      return null;
    }
  }
}
