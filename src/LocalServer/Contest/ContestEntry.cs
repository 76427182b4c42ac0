namespace LocalServer;

/// <summary>A character's look in a costume contest, as it was when it entered.</summary>
public sealed class ContestEntry : NumberedRecord
{
    public int Contest;

    /// <summary>Number of the entry within its contest.</summary>
    public int Number;
    public int Character;

    /// <summary>Name of the character, stored for the time after it is deleted.</summary>
    public string Name = "";
    public int Sex, Face, Hair, HairColor, SkinColor;

    /// <summary>Item numbers of gear and costume, by body part.</summary>
    public int[] Equipment = [], Costume = [];

    /// <summary>Likes: the accounts that gave them, each with the character that it played.</summary>
    public Dictionary<long, int> Votes = [];

    /// <summary>Whether the entry has got the prize for its place.</summary>
    public bool IsRewarded;
}
