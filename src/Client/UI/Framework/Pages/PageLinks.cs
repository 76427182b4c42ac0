/// <summary>Schemes of addresses with which web pages trigger actions in the game.</summary>
public static class PageLinks
{
    /// <summary>Transfers an account to this device; the rest of the address is the proof of ownership.</summary>
    public const string Account = "uuidauth";

    /// <summary>Opens the rest of the address in the player's own browser.</summary>
    public const string Browser = "dravonobrowser";

    /// <summary>Buys a product of the store, or sends the player of an outdated client to the update.</summary>
    public const string Payment = "googlepayment", Canceling = "googlecanceling";
}
