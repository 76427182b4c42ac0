/// <summary>URL schemes with which links on web pages trigger actions in the game.</summary>
public static class PageLinks
{
    /// <summary>
    /// Scheme of links that transfer an account to this device. The rest of the URL proves that the player owns the account.
    /// </summary>
    public const string Account = "uuidauth";

    /// <summary>Scheme of links whose remaining URL is opened in the player's own browser.</summary>
    public const string Browser = "dravonobrowser";

    /// <summary>
    /// Scheme of links that buy a product in the store; scheme of links that lead players with an outdated client to the update.
    /// </summary>
    public const string Payment = "googlepayment", Canceling = "googlecanceling";
}
