using static PaymentCodeGooglePlay;

namespace LocalServer;

/// <summary>Checks receipts from the store, and credits each purchase to its account exactly once.</summary>
public sealed class Receipts : Feature
{
    public Receipts(Server server) : base(server) => OnAccountWeb("purchase_register/googleplay_in_app_billing", (account, request) =>
        WebAnswer.Json(new { receipt_result_code = Register(account, request["receipt_data"], request["signature"]) }));

    string Register(Account account, string receipt, string signature)
    {
        var store = Server.Get<CoinStore>();
        if (store.Find(receipt, signature) is not { } purchase)
            return UNKNOWN_RECEIPT;
        // Refuses a receipt of another account. The purchase stays in the store until its own account requests it.
        if (purchase.Account != account.No || purchase.Buyer != CommonUtilBase.GetMd5String(account.Id))
            return NON_MEMBER_ERROR;
        if (purchase.IsCredited)
            return ALREADY_REGISTED_ERROR;
        if (Server.Tables.shopStoreData.Find(purchase.Product) is not { } product)
            return RECIPT_REGISTING_ERROR;
        Server.Database.Transact(() =>
        {
            if (product.isCourse)
                Server.Get<Courses>().Begin(account, product.key);
            else
                Server.Get<Purse>().Credit(account, product.coins);
            purchase.IsCredited = true;
            store.Save(purchase);
        });
        return SUCCESS;
    }
}
