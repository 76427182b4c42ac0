// The server refers to characters by network IDs (seat numbers). When a character with an unknown ID comes near, the client asks the server
// to describe it.
public partial class NetManager
{
    const double chrInfoReqWaitTime = 10, chrInfoReqRetryWaitTime = 1;

    public enum CharaInfoPlayerType { Unknown, Opc, Mob }

    public readonly List<CharaInfoRequest> charaInfoRequestList = [];
    readonly List<ChrInfoRetryWait> opcInfoReqRetryWaitList = [], mobInfoReqRetryWaitList = [];

    public int opcInfoRequestCount => GetCharaInfoRequestCount(CharaInfoPlayerType.Opc);
    public int mobInfoRequestCount => GetCharaInfoRequestCount(CharaInfoPlayerType.Mob);

    public int GetCharaInfoRequestCount(CharaInfoPlayerType type) => charaInfoRequestList.Count(request => request.playerType == type);

    /// <summary>
    /// Returns the character with a network ID. If it is not known yet, the method asks the server to describe it and returns null for now.
    /// Zero is never a valid ID.
    /// </summary>
    public FieldPlayerController? GetFieldPlayerCtrlWithRequest(
        SeatNo seatId, Vector3 position, bool isForcePrefer = false,
        bool ignore_range = false, Vector3? rot = null)
    {
        if (!float.IsFinite(position.LengthSquared()))
            return null;
        if (FieldPlayerManager.inst.GetFieldPlayerBySeatId(seatId) is { } known)
            return known;
        if (seatId <= 0 || !ignore_range && IsFar(position))
            return null;
        // Looks for a request that is still waiting before it checks for free space, because that check may remove another character to
        // make room for this one.
        if (charaInfoRequestList.Find(request => request.seatId == seatId) is { isFinishWaitTime: false } waiting)
        {
            waiting.position = position;
            waiting.chrInfoReqRot = rot;
            waiting.ignore_range |= ignore_range;
            waiting.forcePrefer |= isForcePrefer;
            return null;
        }
        if (!CheckSendCharaInfoRequest(TypeOf(seatId), seatId, position, isForcePrefer))
            return null;
        charaInfoRequestList.Add(new()
        {
            seatId = seatId, waitEndTime = Clock.Now + chrInfoReqWaitTime, position = position, playerType = TypeOf(seatId),
            ignore_range = ignore_range, chrInfoReqRot = rot, forcePrefer = isForcePrefer,
        });
        SendPacket(new ChrInfoRequestPacket(seatId));
        return null;
    }

    public bool CheckSendCharaInfoRequest(CharaInfoPlayerType type, SeatNo seatId, Vector3 position, bool isForcePrefer)
    {
        if (CheckAddPlayer(type, seatId, position, isForcePrefer))
        {
            Refused(type).RemoveAll(wait => wait.seatId == seatId);
            return true;
        }
        NoteRefusal(type, seatId, isForcePrefer);
        return false;
    }

    /// <summary>Remembers that there was no room for a character, so that the client does not try to add it again at once.</summary>
    public void NoteRefusal(CharaInfoPlayerType type, SeatNo seatId, bool isForcePrefer)
    {
        if (!Refused(type).Exists(wait => wait.seatId == seatId))
            Refused(type).Add(new(seatId, Clock.Now + chrInfoReqRetryWaitTime, isForcePrefer));
    }

    List<ChrInfoRetryWait> Refused(CharaInfoPlayerType type) => type == CharaInfoPlayerType.Opc ? opcInfoReqRetryWaitList : mobInfoReqRetryWaitList;

    /// <summary>Removes and returns the request about a network ID. To be called when its response arrives.</summary>
    public CharaInfoRequest? TakeCharaInfoRequest(SeatNo seatId)
    {
        var request = charaInfoRequestList.Find(request => request.seatId == seatId);
        if (request is not null)
            charaInfoRequestList.Remove(request);
        return request;
    }

    void DropExpiredCharaInfo()
    {
        charaInfoRequestList.RemoveAll(static request => request.isFinishWaitTime);
        opcInfoReqRetryWaitList.RemoveAll(static wait => wait.isFinishWaitTime);
        mobInfoReqRetryWaitList.RemoveAll(static wait => wait.isFinishWaitTime);
    }

    // The network IDs of monsters begin after those of players, so the ID shows which of them a character is.
    CharaInfoPlayerType TypeOf(SeatNo seatId) =>
        seatId > (startMobSeatNo - 1 ?? SceneManager.inst.currentField?.capacity ?? int.MaxValue) ? CharaInfoPlayerType.Mob : CharaInfoPlayerType.Opc;

    /// <summary>Whether a position is too far away for the server to report what happens there.</summary>
    public static bool IsFar(Vector3 position) =>
        Vector3.DistanceSquared(PlayerController.inst.Transform.Position, position) > PlayerController.inst.sqr_xxxx_recieve_radius;

    /// <summary>
    /// A request for the description of a character, with the position and direction that the server has reported in the meantime.
    /// </summary>
    public sealed class CharaInfoRequest
    {
        public SeatNo seatId;
        public double waitEndTime;
        public Vector3 position;
        public CharaInfoPlayerType playerType;
        public bool ignore_range;
        public Vector3? chrInfoReqRot;
        public bool forcePrefer;

        public bool isFinishWaitTime => waitEndTime < Clock.Now;
    }

    /// <summary>
    /// Character for which there was no room a moment ago, and the time until which the client does not try to add it again.
    /// </summary>
    readonly record struct ChrInfoRetryWait(SeatNo seatId, double waitEndTime, bool forcePrefer)
    {
        public bool isFinishWaitTime => waitEndTime < Clock.Now;
    }
}
