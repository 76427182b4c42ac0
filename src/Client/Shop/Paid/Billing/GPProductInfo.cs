/// <summary>What the store tells of a product.</summary>
public sealed record GPProductInfo(string productId, string itemName, string itemPriceCurrency, double itemPrice);
