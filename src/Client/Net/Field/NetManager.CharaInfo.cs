// The server names characters by their seats. The character on a seat is asked for once, when it comes near.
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
    /// The character on a seat. If it is not known yet, the server is asked, and the answer is none for now. No seat means no character.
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
        // Before the check for room, which may take another character away for this one.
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

    /// <summary>Remembers for a moment that there was no room for somebody.</summary>
    public void NoteRefusal(CharaInfoPlayerType type, SeatNo seatId, bool isForcePrefer)
    {
        if (!Refused(type).Exists(wait => wait.seatId == seatId))
            Refused(type).Add(new(seatId, Clock.Now + chrInfoReqRetryWaitTime, isForcePrefer));
    }

    List<ChrInfoRetryWait> Refused(CharaInfoPlayerType type) => type == CharaInfoPlayerType.Opc ? opcInfoReqRetryWaitList : mobInfoReqRetryWaitList;

    /// <summary>Takes out what was asked about a seat, when its answer is there.</summary>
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

    // The seats of monsters follow those of players.
    CharaInfoPlayerType TypeOf(SeatNo seatId) =>
        seatId > (startMobSeatNo - 1 ?? SceneManager.inst.currentField?.capacity ?? int.MaxValue) ? CharaInfoPlayerType.Mob : CharaInfoPlayerType.Opc;

    /// <summary>Whether a place is beyond what the own player hears of.</summary>
    public static bool IsFar(Vector3 position) =>
        Vector3.DistanceSquared(PlayerController.inst.Transform.Position, position) > PlayerController.inst.sqr_xxxx_recieve_radius;

    /// <summary>What the server was asked about a seat, with what was heard of it since.</summary>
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

    /// <summary>A seat for which there was no room.</summary>
    readonly record struct ChrInfoRetryWait(SeatNo seatId, double waitEndTime, bool forcePrefer)
    {
        public bool isFinishWaitTime => waitEndTime < Clock.Now;
    }
}
