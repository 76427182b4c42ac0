namespace AvatarGarage;

/// <summary>Moves costumes from the paid shop's delivery box to the wardrobe.</summary>
public sealed class AvatarGarageMoveFromShopRequestPacket : EmptyRequestPacket;

public sealed class AvatarGarageMoveFromShopResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int successCount, failedCount;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (!c.More())
            return;
        c.I32(ref successCount);
        c.I32(ref failedCount);
    }
}
