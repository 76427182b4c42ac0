/// <summary>Requests all game accounts of a publisher account, with their characters.</summary>
public sealed class AccountListRequest(string unique_id) : RequestPacket
{
    public string _unique_id = unique_id;

    public override void Body(Codec c) => c.Str8(ref _unique_id);
}
