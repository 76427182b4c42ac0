// State that the login code and the running game share.
public partial class NetManager
{
    public enum ChannelLoginState
    {
        OK,
        RETURN,
        RAND,
    }

    public struct MapSpecialState
    {
        public bool show_staff_hitpoint;
        public bool force_send_self_collision;
    }

    // Location of the player's character: server, map, channel and home town.
    public HostAndPort hostAndPort;
    public int last_connect_port;
    public int channelFieldNo;
    public ChannelLoginState channelLoginState;
    public SeatNo m_seatNo;
    public int? startMobSeatNo;
    public int homeFieldNo;
    public int homeEntranceNo;
    public int instRoomAuthorityPlayerNo;
    public static int originServerGroupNo;

    public int channelNo
    {
        get;
        set
        {
            field = value;
            if (value > 0 && PlayerController.inst.Exists())
                CommonApi.SaveLastLoginChannel(PlayerController.inst.playerNo, value);
        }
    }

    // Flags for activities that are in progress.
    public bool isLoginProgress;
    public bool titleFirstPassFlag = true;
    public bool duringFieldChange;
    public bool isMapStackHomeReturnReqesting;
    public bool isEventing;
    public bool isAcShopReading;
    public bool isMypageReading;
    public bool isFacebookGain;
    public bool isGuildRoomOpen;
    public bool mailWaitCheck;
    public bool isDumpSubbag;
    public long lastChatHistoryNo;
    public MapSpecialState mapSpcState;
    public static readonly List<int> deletePortalId = [];

    /// <summary>Seconds between two reports of the character's position.</summary>
    public static float moveSendInterval = 0.5f;

    /// <summary>Layers that the camera of the game world draws: all except those of the interface.</summary>
    public readonly int cameraCullingMask = ~Layers.Mask("UI", "2D UI", "Work", "Preview", "FullScreen UI", "Overlay UI");

    // Account data that the login returns.
    public int banLv;
    public int dispBanLv;
    public bool isBanAccountMove;
    public int banLostHour;
    public int banTradeLostHour;
    public DateTime banStartTime;
    public bool isInspection;
    public DateTime? firstBootDateTime;
    public string? termAgreeTime;

    public bool isTermAgreeTime => !string.IsNullOrEmpty(termAgreeTime);
}
