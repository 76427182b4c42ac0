// In older versions, each type of item had its own case. The contents of these cases move to the common case when the player first opens
// it.

public sealed class CommonCaseReplaceFromOldCrystalCaseRequest : EmptyRequestPacket;

public sealed class CommonCaseReplaceFromOldCrystalCaseResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int oldCrystalCaseSize, moveSuccessCount;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref oldCrystalCaseSize);
        c.I32(ref moveSuccessCount);
    }
}

public sealed class CommonCaseReplaceFromOldElementCaseRequest : EmptyRequestPacket;

public sealed class CommonCaseReplaceFromOldElementCaseResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int oldElementCaseSize, moveSuccessCount;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref oldElementCaseSize);
        c.I32(ref moveSuccessCount);
    }
}
