// Kinds of addresses that pages write for the game itself.
public static class PageLinks
{
    // An account is handed over: what follows proves it.
    public const string Account = "uuidauth";

    // What follows is for the player's own browser.
    public const string Browser = "dravonobrowser";

    // A product of the store is bought, or an old client is sent to its update.
    public const string Payment = "googlepayment", Canceling = "googlecanceling";
}
