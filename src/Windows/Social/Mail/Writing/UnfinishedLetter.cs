namespace GELM;

/// <summary>A letter that was neither sent nor saved when its page closed. It is restored when the player opens the page again.</summary>
public sealed class UnfinishedLetter(string title, string message)
{
    public string Title { get; } = title;
    public string Message { get; } = message;

    public MailGroup Group { get; set; }
    public int[] Receivers { get; set; } = [];
    public string? Names { get; set; }

    /// <summary>Item for the letter: its unique ID in the bag, and the number of pieces.</summary>
    public (long uid, int count)? Thing { get; set; }
}
