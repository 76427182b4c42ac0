using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>Characters who go about together, wherever each of them is.</summary>
public sealed class Party
{
    [JsonIgnore] public long No;

    /// <summary>As they came. The first one who is there leads.</summary>
    public List<int> Members = [];

    /// <summary>Whether what one defeats counts for all who are near.</summary>
    public bool SharesExp = true;

    /// <summary>Whether nobody fights above the lowest level among them.</summary>
    public bool SyncsLevels;

    /// <summary>Whom it looks for, with the password that is asked of them.</summary>
    [JsonIgnore] public PartyAcceptInfo? Recruit;
}
