using Config;

/// <summary>The other players near the own one.</summary>
public sealed partial class OPCManager : Component
{
    readonly CharacterList _players = new("SpownOpcRoot");

    public static OPCManager inst { get; private set; } = null!;

    public List<FieldPlayerController> opcList => _players.Members;

    /// <summary>Raised once a player is set up.</summary>
    public GameEvent<FieldPlayerController> onAdd { get; } = new();

    public bool IsPvpField { get; private set; }

    public static float DrawDistance => SceneManager.inst.graphicConfig.drawDistance switch
    {
        GraphicConfig.DrawDistanceType.Long => 40,
        GraphicConfig.DrawDistanceType.Middle => 30,
        _ => 20,
    };

    public float GetDrawDist() => DrawDistance;

    public int GetDrawPersonNum() => SceneManager.inst.graphicConfig.drawNum switch
    {
        GraphicConfig.DrawNumType.Middle => 10,
        GraphicConfig.DrawNumType.High => 20,
        GraphicConfig.DrawNumType.High2 => 50,
        _ => 0,
    };

    public FieldPlayerController AddNewOPC(ChrInfoResponsePacket response, Vector3 position, Vector3 rotation, bool ignoreRange)
    {
        var player = _players.Add(GameConstants.PlayerType.Opc, response.inSeatNumber, position, rotation);
        player.InitPC(response);
        player.ignore_range_disp = ignoreRange;
        if (TakeLook(response.inSeatNumber) is { } look)
            Dress(player, look);
        return player;
    }

    /// <summary>Changes how somebody looks.</summary>
    public static void Dress(FieldPlayerController character, AvatarDisplay look)
    {
        character.avatarDisplay.set(look);
        character.StartTask(AvatarUtil.SetAvatarTask(character, look, SceneManager.inst.graphicConfig.GetAvatarQuality(character)));
    }

    public FieldPlayerController? GetOPCBySeatId(SeatNo seatId) => opcList.Find(player => player.seatId == seatId);
    public FieldPlayerController? GetOPCByPlayerNo(int playerNo) => opcList.Find(player => player.playerNo == playerNo);
    public FieldPlayerController? GetOPCByPlayerName(string name) => opcList.Find(player => player.playerName == name);

    public void UpdateLifeBarPanel(bool nameUpdate, bool iconUpdate) => opcList.ForEach(player => player.LifeBarUpdate(nameUpdate, iconUpdate));

    public void Remove(FieldPlayerController opcCtrl) => _players.Remove(opcCtrl);

    public void Reset()
    {
        _players.Clear();
        avatarInfoTemp.Clear();
    }

    protected override void OnCreate() => inst = this;

    protected override void OnUpdate() => _players.RemoveExpired();
}
