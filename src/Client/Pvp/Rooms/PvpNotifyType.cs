/// <summary>
/// Kinds of room event, sent as a 16-bit number in PvpNotifyResponsePacket.
/// </summary>
public enum PvpNotifyType
{
    PvpNotifyType_Start = 1,
    PvpNotifyType_Finish = 2,
    PvpNotifyType_Stop = 3,
    PvpNotifyType_LeaderKilled = 4,
    PvpNotifyType_StateChange = 5,
    PvpNotifyType_CountDownStart = 6,
}
