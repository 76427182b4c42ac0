namespace LocalServer;

/// <summary>The look with which a character takes part in a contest, as it was at that moment.</summary>
public sealed class ContestEntry : NumberedRecord
{
    public int Contest;

    /// <summary>Its number within the contest.</summary>
    public int Number;
    public int Character;

    /// <summary>For the time when there is no such character any more.</summary>
    public string Name = "";
    public int Sex, Face, Hair, HairColor, SkinColor;

    /// <summary>Item numbers by their places.</summary>
    public int[] Equipment = [], Costume = [];

    /// <summary>Who likes it: an account, and the character that it played.</summary>
    public Dictionary<long, int> Votes = [];

    /// <summary>Whether it has got what its place is worth.</summary>
    public bool IsRewarded;
}
