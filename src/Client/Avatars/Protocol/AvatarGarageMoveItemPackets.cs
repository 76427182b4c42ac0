/*
 * Putting costumes into the wardrobe and taking them out need the same data, so both requests
 * inherit their fields and body from one abstract base. The derived types add nothing; which of
 * them is sent decides the direction, because each is registered under its own packet type.
 */
namespace AvatarGarage;

/// <summary>Moves costumes between the wardrobe and another inventory.</summary>
public abstract class AvatarGarageMoveItemRequestPacket(InventoryType inventoryType, AvatarInventoryRequestInfo[] infos) : RequestPacket
{
    public InventoryType inventoryType = inventoryType;
    public AvatarInventoryRequestInfo[]? infos = infos;

    /// <summary>
    /// Sealed, so that the two directions cannot drift apart in their layout.
    /// </summary>
    public sealed override void Body(Codec c)
    {
        c.I32(ref inventoryType);
        c.List32(ref infos, (c, ref item) => item.Body(c));
    }
}

public sealed class AvatarGaragePutItemRequestPacket(InventoryType inventoryType, AvatarInventoryRequestInfo[] infos)
    : AvatarGarageMoveItemRequestPacket(inventoryType, infos);

public sealed class AvatarGaragePutItemResponsePacket : ResultResponsePacket;

public sealed class AvatarGarageTakeOutItemRequestPacket(InventoryType inventoryType, AvatarInventoryRequestInfo[] infos)
    : AvatarGarageMoveItemRequestPacket(inventoryType, infos);

public sealed class AvatarGarageTakeOutItemResponsePacket : ResultResponsePacket;
