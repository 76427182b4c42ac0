/// <summary>The other players near the own one.</summary>
public sealed class OPCManager : Component
{
    const double opcExistUpdateWaitTime = 1;

    readonly CharacterList players = new("SpownOpcRoot");
    double opcExistUpdateWaitStartTime = double.NegativeInfinity;

    public static OPCManager inst { get; private set; } = null!;

    public List<FieldPlayerController> opcList => players.Members;

    /// <summary>Raised once a player is set up.</summary>
    public GameEvent<FieldPlayerController> onAdd { get; } = new();

    public FieldPlayerController AddNewOPC(ChrInfoResponsePacket response, Vector3 position, Vector3 rotation, bool ignoreRange)
    {
        var player = players.Add(GameConstants.PlayerType.Opc, response.inSeatNumber, position, rotation);
        var look = TakeAvatarInfoTemp(response.inSeatNumber);
        player.InitOPC(look?.disp, look?.rightWepCate ?? 0, look?.leftWepCate ?? 0, response, ignoreRange);
        return player;
    }

    public FieldPlayerController? GetOPCBySeatId(SeatNo seatId)
    {
        foreach (var player in opcList)
        {
            if (player.seatId == seatId)
                return player;
        }
        return null;
    }

    public FieldPlayerController? GetOPCByPlayerNo(int playerNo) => opcList.Find(player => player.playerNo == playerNo);
    public FieldPlayerController? GetOPCByPlayerName(string name) => opcList.Find(player => player.playerName == name);

    public void UpdateLifeBarPanel(bool nameUpdate, bool iconUpdate) => opcList.ForEach(player => player.LifeBarUpdate(nameUpdate, iconUpdate));
    public void UpdatePetInfo() => opcList.ForEach(player => player.UpdatePetInfo());
    public void SetRenderQueue(int queue) => opcList.ForEach(player => player.SetRenderQueue(queue));
    public void ResetRenderQueue() => opcList.ForEach(player => player.ResetRenderQueue());

    public void Remove(FieldPlayerController opcCtrl)
    {
        RemoveAvatarInfoTemp(opcCtrl.seatId);
        players.Remove(opcCtrl);
    }

    public void Reset() => players.Clear();

    protected override void OnCreate() => inst = this;

    protected override void OnUpdate()
    {
        if (PlayerController.inst is not { } own)
            return;
        var isSweep = Clock.Now > opcExistUpdateWaitStartTime + opcExistUpdateWaitTime;
        for (var i = 0; i < opcList.Count;)
        {
            var player = opcList[i];
            var isFar = player.Exists() && !player.ignore_range_disp
                && Vector3.DistanceSquared(player.Transform.Position, own.Transform.Position) > own.sqr_xxxx_recieve_radius;
            if (isFar || isSweep && (!player.Exists() || !player.IsAlive()))
                Remove(player);
            else
                i++;
        }
        if (isSweep)
        {
            opcExistUpdateWaitStartTime = Clock.Now;
            CreateDrawOPCList();
        }
        DropOldLooks();
    }

    // Which characters may be shown at all, and the looks of those who are not there yet.

    const double LookLifeTime = 30;
    const int LeastPersons = 25;

    readonly List<AvatarInfo> avatarInfoTemp = [];

    /// <summary>A look that came before its owner.</summary>
    public readonly record struct AvatarInfo(SeatNo seatId, AvatarDisplay disp, byte rightWepCate, byte leftWepCate, double available);

    /// <summary>Whether players fight each other here.</summary>
    public bool IsPvpField { get; private set; }

    static bool isWatchMode => PlayerController.inst.teamType == GameConstants.TeamType.Empty;
    static int MAX_PVP_PERSON_NUM => isWatchMode
        ? GameConstants.Keep(static constants => constants.maxPvpWatchPersonNum) : GameConstants.Keep(static constants => constants.maxPvpPersonNum);

    /// <summary>Notes what kind of field this is, and how many others are let in.</summary>
    public void CheckPvField()
    {
        IsPvpField = SceneManager.inst.currentField is { } field && (field.field_rule != FieldVsRule.PvM || TowerAttackController.CheckSiegeField(field.field_no))
            || GameSystem.inst.dungeonController is { isBetweenSides: true } || LumoEventMenuManager.isRunning;
        NetManager.inst.opcDispMaxCount = IsPvpField ? MAX_PVP_PERSON_NUM : Math.Max(GetDrawPersonNum(), LeastPersons);
    }

    /// <summary>Spectators of a battle are not seen by those who fight.</summary>
    public bool IsSpectator(GameConstants.TeamType? team) => IsPvpField && !isWatchMode && team == GameConstants.TeamType.Empty;

    /// <summary>Whether the own player does not want to meet somebody here.</summary>
    public static bool CheckAddBlackListRegist(int playerNo) =>
        GameSystem.inst.blackListDatas is var list && list.Contains(playerNo) && list.isBackListUndispField;

    /// <summary>Keeps the look of somebody for a while, until it is told who it is.</summary>
    public void AddAvatarInfoTemp(SeatNo seatId, AvatarDisplay avatar, byte rightWepCate, byte leftWepCate)
    {
        RemoveAvatarInfoTemp(seatId);
        avatarInfoTemp.Add(new(seatId, avatar, rightWepCate, leftWepCate, Clock.Now + LookLifeTime));
    }

    public void RemoveAvatarInfoTemp(SeatNo seatId)
    {
        for (var i = avatarInfoTemp.Count - 1; i >= 0; i--)
        {
            if (avatarInfoTemp[i].seatId == seatId)
                avatarInfoTemp.RemoveAt(i);
        }
    }

    AvatarInfo? TakeAvatarInfoTemp(SeatNo seatId)
    {
        var at = avatarInfoTemp.FindIndex(look => look.seatId == seatId);
        AvatarInfo? found = at < 0 ? null : avatarInfoTemp[at];
        RemoveAvatarInfoTemp(seatId);
        return found;
    }

    void DropOldLooks()
    {
        for (var i = avatarInfoTemp.Count - 1; i >= 0; i--)
        {
            if (avatarInfoTemp[i].available <= Clock.Now)
                avatarInfoTemp.RemoveAt(i);
        }
    }

    // Which other players are drawn: the nearest ones, as many as the settings want.

    static readonly Comparison<FieldPlayerController> ByDistance = (a, b) => DistanceTo(a).CompareTo(DistanceTo(b));

    public static float DrawDistance => SceneManager.inst.graphicConfig.drawDistance switch
    {
        GraphicConfig.DrawDistanceType.Long => 40,
        GraphicConfig.DrawDistanceType.Middle => 30,
        _ => 20,
    };

    public float GetDrawDist() => !IsPvpField ? DrawDistance
        : isWatchMode ? GameConstants.Keep(static constants => constants.maxPvpWatchDistance) : GameConstants.Keep(static constants => constants.maxPvpDistance);

    public int GetDrawPersonNum() => IsPvpField ? MAX_PVP_PERSON_NUM : SceneManager.inst.graphicConfig.drawNum switch
    {
        GraphicConfig.DrawNumType.Middle => 10,
        GraphicConfig.DrawNumType.High => 20,
        GraphicConfig.DrawNumType.High2 => 50,
        _ => 0,
    };

    public void CreateDrawOPCList()
    {
        CheckPvField();
        var reach = GetDrawDist();
        var most = GetDrawPersonNum();
        var shown = 0;
        if (most > 0)
            opcList.Sort(ByDistance);
        foreach (var player in opcList)
        {
            if (!player.Exists())
                continue;
            var isChosen = player.eventstaff_type != 0 || (most == 0 ? player.isPartyMember : shown < most && DistanceTo(player) <= reach * reach);
            if (!isChosen)
                Hide(player);
            else
            {
                Show(player);
                shown++;
            }
        }
    }

    static float DistanceTo(FieldPlayerController player) =>
        player.Exists() ? Vector3.DistanceSquared(player.Transform.Position, PlayerController.inst.Transform.Position) : float.MaxValue;

    static void Show(FieldPlayerController player)
    {
        if (player.isRendering || player.isHiding)
            return;
        Draw(player, true);
        if (!player.isSheathe && player.isEmotioning)
            player.WeaponDispChange(false);
    }

    static void Hide(FieldPlayerController player)
    {
        if (player.isRendering || player.IsModelRender)
            Draw(player, false);
    }

    static void Draw(FieldPlayerController player, bool isDrawn)
    {
        CommonUtilBase.RenderChange(player.Object, isDrawn);
        player.isRendering = isDrawn;
        player.PetCtrl?.isVisible = isDrawn;
    }
}
