/// <summary>Name and price of a product in the app store.</summary>
public sealed record GPProductInfo(string productId, string itemName, string itemPriceCurrency, double itemPrice);
