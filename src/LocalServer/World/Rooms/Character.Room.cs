using System.Text.Json.Serialization;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>What it has paid for the room in which it has a place, until that was played.</summary>
    public RoomFee? RoomFee;

    /// <summary>For which room it did so. After a crash that one is gone.</summary>
    [JsonIgnore]
    public Room? PaidRoom;
}
