/// <summary>Kinds of addresses that pages write for the game itself.</summary>
public static class PageLinks
{
    /// <summary>An account is handed over: what follows proves it.</summary>
    public const string Account = "uuidauth";

    /// <summary>What follows is for the player's own browser.</summary>
    public const string Browser = "dravonobrowser";

    /// <summary>A product of the store is bought, or an old client is sent to its update.</summary>
    public const string Payment = "googlepayment", Canceling = "googlecanceling";
}
