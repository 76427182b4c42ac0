/// <summary>
/// Fetches the costumes that can be rented, as pairs of item number and type; the request has no
/// body.
/// </summary>
public sealed class RentalAvatarDataListRequestPacket : EmptyRequestPacket;

/// <summary>Costumes that the account can rent.</summary>
public sealed class RentalAvatarDataListResponsePacket : ResponsePacket
{
    public AvatarList[]? avatarList = [];

    public struct AvatarList
    {
        public int item_no, type_no;
    }

    public override void Body(Codec c) => c.List32(ref avatarList, (c, ref costume) =>
    {
        c.I32(ref costume.item_no);
        // An int in memory but an unsigned 16-bit value in the packet, so its range there is 0 to
        // 65535.
        c.U16(ref costume.type_no);
    });
}
