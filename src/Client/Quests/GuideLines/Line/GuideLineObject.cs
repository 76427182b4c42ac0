using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;
using static GuideLineElement;

/// <summary>Draws the guide line on the map: a thread on the ground that leads to the destination, and a mark there.</summary>
public sealed class GuideLineObject : Component
{
    const string TemplatePath = "guideline/GuideLineObject";

    [Bound] GuideThread _thread = null!;

    GuideLineElement? guideLineElement;
    GuidePrey? _prey;
    SceneObject? _mark;
    string _markName = "";
    int _fieldNo, _level;
    bool _isPermitDraw = true;

    /// <summary>Whether the player's settings allow the guide line to be visible.</summary>
    public bool isPermitDraw
    {
        set
        {
            _isPermitDraw = value;
            SetActive(value);
        }
    }

    /// <summary>Creates the object. It is kept when the map changes.</summary>
    public static GuideLineObject Create() => Templates.Create(TemplatePath, GameSystem.inst.Object)!.Get<GuideLineObject>()!;

    /// <summary>Leads to the destination of a step. Shows nothing if there is no step or no route.</summary>
    public void Init(GuideLineElement? step, bool isDraw)
    {
        _isPermitDraw = isDraw;
        _level = PlayerController.inst.playerStatus.level;
        if (step is null || SceneManager.inst.currentField is not { } field || FindEnd(step, field.field_no) is not { } end)
        {
            Reset();
            return;
        }
        if (step != guideLineElement || field.field_no != _fieldNo)
            _thread.Clear();
        guideLineElement = step;
        _fieldNo = field.field_no;
        _thread.Color = step.lineColor;
        ShowMark(step.makerEffectName);
        LeadTo(end);
    }

    public void SetActive(bool enable) => Object.Active = enable && guideLineElement is not null && _isPermitDraw;

    public void Reset()
    {
        guideLineElement = null;
        _prey = null;
        _thread.Clear();
        ShowMark("");
        Object.Active = false;
    }

    /// <summary>Finds the map where a step has its destination, and the position there; null if any position on the map will do.</summary>
    public static bool GetFieldPosition(GuideLineElement? step, out int targetFieldNo, out Vector3? targetPosition)
    {
        var tables = GlobalResources.instance;
        var target = step?.targetInfo ?? default;
        (int FieldNo, Vector3? Position) found = target.type switch
        {
            TargetType.Npc when FindPerson(step!) is { } npc => (npc.fieldNo, npc.position),
            TargetType.NpcShopNo when GuidelineUtils.GetNearestNPCByShopNo(target.id, target.npcType, currentFieldOnly: false) is { } npc => (npc.fieldNo, npc.position),
            TargetType.Portal when tables.fieldPortalData.FindFromPortalId(target.id) is { } portal => (portal.to_field_no, GuidelineUtils.GetArrival(portal)),
            TargetType.PortalTrans when tables.fieldData.Find(target.id) is { } field => (field.field_no, null),
            TargetType.Position when tables.fieldData.Find(target.id != 0 ? target.id : step!.showFieldsNo.FirstOrDefault()) is { } field =>
                (field.field_no, target.position),
            _ => default,
        };
        (targetFieldNo, targetPosition) = found;
        return targetFieldNo != 0;
    }

    protected override void OnUpdate()
    {
        // Search for the route again when the player has reached a new level, because this may unlock portals.
        if (PlayerController.inst.playerStatus.level != _level)
            GameSystem.inst.guideLineManager.UpdateGuideLine(isFlash: false);
        if (_prey is not null)
            LeadTo(_prey.Nearest(PlayerController.inst.Transform.Position));
    }

    /// <summary>Returns the point on this map to which the player has to go: the destination, or the portal that leads to it.</summary>
    Vector3? FindEnd(GuideLineElement step, int fieldNo)
    {
        var own = PlayerController.inst.Transform.Position;
        _prey = null;
        if (PreyOf(step, fieldNo) is { } prey)
        {
            if (prey.fieldNo != fieldNo)
                return FirstPlace(fieldNo, own, prey.fieldNo, null);
            _prey = prey;
            return prey.Nearest(own);
        }
        if (!GetFieldPosition(step, out var targetFieldNo, out var targetPosition))
            return null;
        if (targetFieldNo == fieldNo)
            return targetPosition;
        return LeadsToFerry(step, targetFieldNo)
            && GlobalResources.instance.npcData.Find(NetManager.inst.homeFieldNo, 0, NPCType.Transporter) is { } ferry
            ? FirstPlace(fieldNo, own, ferry.fieldNo, ferry.position)
            : FirstPlace(fieldNo, own, targetFieldNo, targetPosition);
    }

    // Only some steps lead players back to town to use the ferry there. Auto-play follows the same rule.
    static bool LeadsToFerry(GuideLineElement step, int targetFieldNo) =>
        step.isUseTransportNpc && !GuidelineUtils.isWalkableDistance(targetFieldNo) && FieldTransportActionNode.FindFree(targetFieldNo) is not null;

    /// <summary>
    /// Returns the monsters to hunt for a step that has no destination, which are those of the step's quest. If the player's level is too
    /// low to accept the quest, its monsters are shown as well.
    /// </summary>
    static GuidePrey? PreyOf(GuideLineElement step, int fieldNo)
    {
        var quest = step is { conditionType: ConditionType.QuestProgress100, targetInfo.type: TargetType.None }
            ? GameSystem.inst.questData.questInfoList.Find(quest => step.CheckConditionId(quest.element.questId))
            : GuidelineManager.FindTooEarly(step);
        return quest is null ? null : GuidePrey.Find(quest, fieldNo);
    }

    /// <summary>
    /// Returns the NPC to whom a step leads. If the player has to talk to several NPCs for its quest, this is one who has not been met yet.
    /// </summary>
    static NPCElement? FindPerson(GuideLineElement step)
    {
        var quest = GameSystem.inst.questData.questInfoList.Find(quest => step.CheckConditionId(quest.element.questId));
        return step.conditionType == ConditionType.QuestProgress100 && quest is not null && AutoGuideUtils.IsLeftToThePlayer(quest)
            ? AutoGuideUtils.FindWhomToMeet(quest) : GlobalResources.instance.npcData.Find(step.targetInfo.id);
    }

    static Vector3? FirstPlace(int fieldNo, Vector3 from, int toFieldNo, Vector3? to)
    {
        var way = new Stack<GuidelineUtils.TargetFieldPosition>();
        return GuidelineUtils.FindPath(fieldNo, from, toFieldNo, to, way) < 0 ? null : way.Peek().TargetPosition;
    }

    void LeadTo(Vector3 place)
    {
        _thread.Goal = place;
        _mark?.Transform.Position = place;
    }

    void ShowMark(string effectId)
    {
        if (_markName == effectId)
            return;
        if (_mark.Exists())
            _mark.Destroy();
        _markName = effectId;
        _mark = SceneManager.effectManager.GetSystemEffectObjectByID(effectId);
        _mark?.SetParent(Object, keepWorld: false);
    }
}
