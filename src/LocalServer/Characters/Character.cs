using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A character as it is kept. Save it after a change. What belongs to a feature stands beside that feature.</summary>
public sealed partial class Character
{
    [JsonIgnore] public int No;
    [JsonIgnore] public long Account;
    [JsonIgnore] public string Name = "";

    public int Sex, Face, Hair, HairColor, SkinColor;

    /// <summary>None for as much as it can have.</summary>
    public int? Hp, Sp;

    /// <summary>Keeps from others how strong it is.</summary>
    public bool HidesPower;

    public DateTimeOffset LastVisit, BonusEnd;

    /// <summary>The lessons of the game that it is through with.</summary>
    public HashSet<int> Lessons = [];
}
