using System.Text.Json.Serialization;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>
    /// Price that the character has paid for entering a room. It is stored until the room was played, so that it can be refunded.
    /// </summary>
    public RoomFee? RoomFee;

    /// <summary>Room for which the price was paid; null after a restart of the server.</summary>
    [JsonIgnore]
    public Room? PaidRoom;
}
