using System.Text.Json;

/// <summary>Result of buying a product.</summary>
public sealed class ProductPurchaseInfo
{
    public enum PurchaseResult
    {
        PurchaseOk = 1, SaleNot, PointShortage, PurchaseLimitOver, Fail, Non,
    }

    public string? purchase_code;

    /// <summary>Converts the response's code into a result. For prize draws the same codes have other meanings.</summary>
    public PurchaseResult GetPurchaseResult() => purchase_code switch
    {
        PurchaseCode.Ok => PurchaseResult.PurchaseOk,
        "20001" => PurchaseResult.SaleNot,
        "20002" => PurchaseResult.PurchaseLimitOver,
        "20003" => PurchaseResult.PointShortage,
        PurchaseCode.Fail => PurchaseResult.Fail,
        _ => PurchaseResult.Non,
    };

    public void SetData(JsonElement json)
    {
        if (json.TryGetProperty("product_obtain_code", out var code) && code.ValueKind is (JsonValueKind.String or JsonValueKind.Number))
            purchase_code = code.ToString();
    }
}
