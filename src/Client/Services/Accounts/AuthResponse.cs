public sealed class AuthResponse : ResponsePacket
{
    public const int RESULT_NOT_ENOUGH_VERSION = 1;
    public const int RESULT_NOT_FOUND = 2;
    public const int RESULT_MAINTENANCE = 3;
    public const int RESULT_BADTIMING = 4;
    public const int RESULT_INVTOKEN = 5;
    public const int RESULT_INV_COUNTRY = 6;
    public const int RESULT_FAITAL_ERROR = 7;
    public const int RESULT_NOT_SPECIFY = 8;

    public byte inResult;
    public byte inBanLevelNo;
    public bool gmFlag;
    public bool isBanAccountMove;
    public int banLostHour;
    public int banTradeLostHour;
    public DateTime banStartTime;
    public int banLevel;
    public string? accountCreateTime;

    /// <summary>Time at which the player accepted the terms of service; empty if they have not accepted them yet.</summary>
    public string? tosAgreeTime;

    public bool isInspection;

    public override void Body(Codec c)
    {
        c.U8(ref inResult);
        c.U8(ref inBanLevelNo);
        if (c.More())
            c.Bool(ref gmFlag);
        if (c.More())
            c.Bool(ref isBanAccountMove);
        if (c.More())
            c.I32(ref banLostHour);
        if (c.More())
            c.I32(ref banTradeLostHour);
        if (c.More())
            c.UnixMs(ref banStartTime);
        if (c.More())
            c.I32(ref banLevel);
        if (c.More())
            c.Str8(ref accountCreateTime);
        if (c.More())
            c.Str8(ref tosAgreeTime);
        if (c.More())
            c.Bool(ref isInspection);
    }
}
