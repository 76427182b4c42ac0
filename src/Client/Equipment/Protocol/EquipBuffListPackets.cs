/// <summary>
/// Asks for the temporary item buffs and defines how the answer is transferred.
/// </summary>
public sealed class EquipBuffListRequestPacket : EmptyRequestPacket;

/// <summary>Temporary buffs on individual items.</summary>
public sealed class EquipBuffListResponsePacket : ResponsePacket
{
    public BuffExInfo[]? BuffEx = [];

    public override void Body(Codec c) => c.List8(ref BuffEx, (c, ref buff) =>
    {
        buff.Body(c);
        // The codec needs a non-nullable variable, so a missing ID becomes 0 and is stored as 0
        // afterwards.
        var uid = buff.target_item_uid ?? 0;
        c.I64(ref uid);
        buff.target_item_uid = uid;
    });
}
