/// <summary>Points to add to the five status values. Messages first contain them in an old format with fewer bytes.</summary>
public struct StatusPoints(int dex, int str, int @int, int men, int vit)
{
    public int outDEX = dex, outSTR = str, outINT = @int, outMEN = men, outVIT = vit;

    internal void Narrow(Codec c)
    {
        c.I16(ref outDEX);
        c.I16(ref outSTR);
        c.I16(ref outINT);
        c.I16(ref outMEN);
        c.I16(ref outVIT);
    }

    internal void Wide(Codec c)
    {
        c.I32(ref outDEX);
        c.I32(ref outSTR);
        c.I32(ref outINT);
        c.I32(ref outMEN);
        c.I32(ref outVIT);
    }
}

/// <summary>Requests the status values that the player's own character would have after spending these points.</summary>
public sealed class ChrStatCalcRequestPacket(StatusPoints points) : RequestPacket
{
    public StatusPoints points = points;
    public bool wvw_mode;

    public override void Body(Codec c)
    {
        points.Narrow(c);
        c.Bool(ref wvw_mode);
        points.Wide(c);
    }
}

public sealed class ChrStatCalcResponsePacket : ResponsePacket
{
    public StatusApplyResponsepPacket.Result result;
    public ChrStatResponsePacket status = new();

    public override void Body(Codec c)
    {
        c.U8(ref result);
        status.Body(c);
    }
}

/// <summary>Spends points on the five status values.</summary>
public sealed class StatusApplyRequestPacket(StatusPoints points) : RequestPacket
{
    public StatusPoints points = points;

    public override void Body(Codec c)
    {
        points.Narrow(c);
        points.Wide(c);
    }
}

public sealed class StatusApplyResponsepPacket : ResponsePacket
{
    public Result inResult;

    public enum Result : byte
    {
        FAILED = 0,
        OK = 16,
    }

    public override void Body(Codec c) => c.U8(ref inResult);
}
