/// <summary>Other players near the player's own character.</summary>
public sealed partial class OPCManager : Component
{
    const double opcExistUpdateWaitTime = 1;

    readonly CharacterList players = new("SpownOpcRoot");
    double opcExistUpdateWaitStartTime = double.NegativeInfinity;

    public static OPCManager inst { get; private set; } = null!;

    public List<FieldPlayerController> opcList => players.Members;

    /// <summary>Raised when another player has been added and set up.</summary>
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
}
