using System.Text.Json.Serialization;

namespace LocalServer;

public sealed partial class Character
{
    public int Field;
    public int Channel = 1;
    public Vector3 Position;
    public Vector3 Rotation;

    /// <summary>Which animal it rides; 0 while it walks.</summary>
    public int Mount;

    /// <summary>Where it returns to.</summary>
    public int HomeField, HomeEntrance;

    /// <summary>The town that it left last, and by which entrance. After a fall it wakes up there.</summary>
    public int Town, TownEntrance;

    /// <summary>Who it is in its field, or was in the last one; none if nobody has played it since the server began.</summary>
    [JsonIgnore] public Player? Last;

    /// <summary>The same character, on whose strength no field has any influence. Only to be looked at.</summary>
    public Character OutsideOfFields()
    {
        var same = (Character)MemberwiseClone();
        same.Field = 0;
        return same;
    }
}
