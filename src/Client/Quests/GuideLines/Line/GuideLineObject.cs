using Morvik.AutoGuide.ActionNode;
using static GuideLineElement;

/// <summary>Shows in the field where a guide line leads: a thread on the ground, and a mark where it ends.</summary>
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

    /// <summary>Whether the player wants to see it.</summary>
    public bool isPermitDraw
    {
        set
        {
            _isPermitDraw = value;
            SetActive(value);
        }
    }

    /// <summary>It stays from field to field.</summary>
    public static GuideLineObject Create() => Templates.Create(TemplatePath, GameSystem.inst.Object)!.Get<GuideLineObject>()!;

    /// <summary>Takes the way to a step's place; without one, or without a way, there is nothing to be seen.</summary>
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

    /// <summary>Where a step leads: a field, and a place in it if there is one.</summary>
    public static bool GetFieldPosition(GuideLineElement? step, out int targetFieldNo, out Vector3? targetPosition)
    {
        var tables = GlobalResources.instance;
        var target = step?.targetInfo ?? default;
        (int FieldNo, Vector3? Position) found = target.type switch
        {
            TargetType.Npc when tables.npcData.Find(target.id) is { } npc => (npc.fieldNo, npc.position),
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
        // A new level may open what was closed.
        if (PlayerController.inst.playerStatus.level != _level)
            GameSystem.inst.guideLineManager.UpdateGuideLine(isFlash: false);
        if (_prey is not null)
            LeadTo(_prey.Nearest(PlayerController.inst.Transform.Position));
    }

    /// <summary>The place in this field to which the player has to go: the end of the way, or the portal that leads on.</summary>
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

    // Only some steps are worth going home for. Auto-play heeds that, too.
    static bool LeadsToFerry(GuideLineElement step, int targetFieldNo) =>
        step.isUseTransportNpc && !GuidelineUtils.isWalkableDistance(targetFieldNo) && FieldTransportActionNode.FindFree(targetFieldNo) is not null;

    /// <summary>Unless a step names a place, its quest says what to hunt. So it does for those who have to grow before they may take it on.</summary>
    static GuidePrey? PreyOf(GuideLineElement step, int fieldNo)
    {
        var quest = step is { conditionType: ConditionType.QuestProgress100, targetInfo.type: TargetType.None }
            ? GameSystem.inst.questData.questInfoList.Find(quest => step.CheckConditionId(quest.element.questId))
            : GuidelineManager.FindTooEarly(step);
        return quest is null ? null : GuidePrey.Find(quest, fieldNo);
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
