namespace Kestrava.Game.Store;

/// <summary>Where products come from, and what they cost there.</summary>
public interface IAppStore
{
    /// <summary>Opens the store with these products. It answers the listener, now or later.</summary>
    void Initialize(IReadOnlyList<Product> products, ShopPurchaseManager listener);

    /// <summary>The price in badges; nothing for a product that cannot be had.</summary>
    int? FindPrice(Product product);

    /// <summary>Begins a purchase, and tells the listener how it ends.</summary>
    /// <param name="isAgreed">The player has seen what he gets and what it costs.</param>
    void Purchase(Product product, bool isAgreed);
}
