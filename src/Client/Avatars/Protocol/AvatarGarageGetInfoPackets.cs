/*
 * Fetches the contents of the wardrobe: the request has no body, and the reply carries the
 * capacity and the items.
 */
namespace AvatarGarage;

public sealed class AvatarGarageGetInfoRequestPacket : EmptyRequestPacket;

/// <summary>Costumes in the wardrobe.</summary>
public sealed class AvatarGarageGetInfoResponsePacket : ResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[]? garageItems = [];

    public override void Body(Codec c)
    {
        c.I32(ref capacity);
        c.List32(ref garageItems, (c, ref item) =>
        {
            // The codec works on this local, so the number has to be copied back below, or a value
            // read from the packet would be lost.
            var no = item.itemNo;
            c.I64(ref item.itemUniqueNo);
            c.I32(ref no);
            c.I32(ref item.itemCount);
            item.itemNo = no;
        });
        // The dates follow the whole list, in item order, instead of standing within each item.
        if (c.More())
            c.Each(garageItems, (c, ref item) => c.LocalUnixMs(ref item.getDate));
    }
}
