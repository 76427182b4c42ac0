/// <summary>An NPC: a character or an object on the map that the player can talk to.</summary>
public sealed partial class NPCController : FieldPlayerController
{
    const double TALK_COUNT_RESET_TIME = 10;
    const float TurnSpeed = 300;

    /// <summary>Number of completed conversations in a row. It is reset if nobody has talked to the NPC for a while.</summary>
    int talkCount;
    double talkCountStartTime;

    /// <summary>Character that the NPC is facing, and the direction that the NPC faced before.</summary>
    FieldPlayerController? _partner;
    float? _yawBefore;

    public NPCElement NpcElement
    {
        get;
        set
        {
            field = value;
            npcDisplayCtrl = new(value);
        }
    } = null!;

    /// <summary>Name tag above the NPC's head.</summary>
    public OverheadPanel.OverheadPanelNPC? namePanel { get; internal set; }

    public void Init(NPCElement npcEle)
    {
        NpcElement = npcEle;
        seatId = 0;
        playerType = GameConstants.PlayerType.Npc;
        teamType = GameConstants.TeamType.Empty;
        playerName = npcEle.name;
        tall = npcEle.tall;
        isObjNPC = npcEle.objType == NPCElement.Thing;
        SetPositionImmediate(npcEle.position, new(0, npcEle.directionY, 0));
        talkCount = 0;
        talkCountStartTime = 0;
        AddResidentEffect();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!isRendering && ShadowObj.Exists())
            CommonUtilBase.RenderChange(ShadowObj, false);
    }

    // Replaces the update of other characters, because NPCs neither walk nor fight.
    protected override void OnUpdate()
    {
        if (talkCount > 0 && Clock.Now >= talkCountStartTime + TALK_COUNT_RESET_TIME)
        {
            talkCount = 0;
            talkCountStartTime = 0;
        }
        Turn();
    }

    void Turn()
    {
        if (_yawBefore is not { } wanted)
            return;
        if (_partner.Exists())
        {
            var way = _partner.Transform.Position - Transform.Position;
            wanted = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        }
        var now = Angles.ToDegrees(Transform.Rotation).Y;
        var rest = Angles.Difference(now, wanted);
        var step = TurnSpeed * (float)Clock.Delta;
        Transform.Rotation = Angles.Yaw(now + Math.Clamp(rest, -step, step));
        if (MathF.Abs(rest) <= step && !_partner.Exists())
            _yawBefore = null;
    }

    void LookAt(FieldPlayerController? partner)
    {
        _partner = partner;
        if (!isObjNPC)
            _yawBefore ??= Angles.ToDegrees(Transform.Rotation).Y;
    }
}
