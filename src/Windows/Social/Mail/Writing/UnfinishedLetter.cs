namespace GELM;

/// <summary>A letter that was neither sent nor saved when its page was closed, by the player or by a fall. It is there when he goes on.</summary>
public sealed class UnfinishedLetter(string title, string message)
{
    public string Title { get; } = title;
    public string Message { get; } = message;

    public MailGroup Group { get; set; }
    public int[] Receivers { get; set; } = [];
    public string? Names { get; set; }

    /// <summary>What was to lie in it, by its number in the bag, and how many of that.</summary>
    public (long uid, int count)? Thing { get; set; }
}
