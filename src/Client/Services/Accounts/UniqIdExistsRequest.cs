/// <summary>Asks whether the game server knows a publisher account.</summary>
public sealed class UniqIdExistsRequest(string unique_id) : RequestPacket
{
    public string _unique_id = unique_id;

    public override void Body(Codec c) => c.Str8(ref _unique_id);
}
