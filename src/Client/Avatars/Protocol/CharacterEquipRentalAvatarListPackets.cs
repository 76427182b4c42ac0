/// <summary>
/// Fetches the rented costumes being worn, as a list of unique IDs with their item numbers; the
/// request has no body.
/// </summary>
public sealed class CharacterEquipRentalAvatarListRequestPacket : EmptyRequestPacket;

/// <summary>Rented costumes that the player's character wears.</summary>
public sealed class CharacterEquipRentalAvatarListResponsePacket : ResponsePacket
{
    public EquipAvatarList[]? equipAvatarList = [];

    public struct EquipAvatarList
    {
        public long unique_id;
        public int item_no;
    }

    public override void Body(Codec c) => c.List32(ref equipAvatarList, (c, ref avatar) =>
    {
        // The ID takes 64 bits and the item number 32, in this order.
        c.I64(ref avatar.unique_id);
        c.I32(ref avatar.item_no);
    });
}
