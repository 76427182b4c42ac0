using FieldPlayerControllerInfo;
using static FieldPlayerController.ActionInputType;
using static SkillControler;

// Queues the actions that the server reports for a character. The character carries out one of them per frame.
public partial class FieldPlayerController
{
    const int LongestQueue = 5;

    readonly List<ActionInputType> inputTypeQueue = [];
    readonly List<ReserveSkillInfo> reserveSkills = [];

    Vector3 jumpFromPos;
    float jumpDirectionX, jumpDirectionZ;
    Vector3 rollingFromPos, rollingRotation;

    /// <summary>Speed in metres per second at which characters charge at a skill's target; seconds after which they give up.</summary>
    public const float autoApproachSpeed = 12, TIME_TIMEOUT_AUTOAPPROCH = 1;

    /// <summary>
    /// Whether hits on this character are reported by the attackers' clients instead of its own client. Those clients therefore always show
    /// this character, even on a crowded map.
    /// </summary>
    public bool force_send_collision;

    /// <summary>Areas on the ground in which the character's skills have an effect for a while.</summary>
    public LongTimeSkillInfo[] usingLongTimeSkillS { get; private set; } = [];

    /// <summary>
    /// Adds an action. If the queue is full, the oldest action is dropped. Attacks are dropped last, because the player's client would not
    /// report their hits.
    /// </summary>
    public void EnqueueInputType(ActionInputType type)
    {
        if (inputTypeQueue.Count == LongestQueue)
            GetReserveSkillInfo(TakeInputAt(Math.Max(inputTypeQueue.FindIndex(action => action != InvokeSkill), 0)));
        inputTypeQueue.Add(type);
    }

    public ActionInputType DequeueInputType() => inputTypeQueue.Count > 0 ? TakeInputAt(0) : NoInput;

    public void ResetInputType()
    {
        inputTypeQueue.Clear();
        reserveSkills.Clear();
    }

    /// <summary>Removes and returns the oldest queued skill action of this type.</summary>
    public ReserveSkillInfo? GetReserveSkillInfo(ActionInputType type)
    {
        var at = reserveSkills.FindIndex(step => step.actionType == type);
        if (at < 0)
            return null;
        var found = reserveSkills[at];
        reserveSkills.RemoveAt(at);
        return found;
    }

    public void SetJumpFrom(Vector3 position, float directionX, float directionZ)
    {
        jumpFromPos = position;
        jumpDirectionX = directionX;
        jumpDirectionZ = directionZ;
        EnqueueInputType(JumpFrom);
    }

    public void SetRollingFrom(Vector3 position, Vector3 rotation)
    {
        rollingFromPos = position;
        rollingRotation = rotation;
        EnqueueInputType(Rolling);
    }

    public void SetAdjustMove(Vector3 position, Vector3 target, int skillID, bool tgtPosSelected) =>
        Reserve(new(position, target, skillID, AdjustMove, tgtPosSelected));

    public void SetCastSpell(Vector3 position, Vector3 target, int skillID, bool tgtPosSelected) =>
        Reserve(new(position, target, skillID, CastSpell, tgtPosSelected));

    public void SetInvokeSkill(int skillID, bool tgtPosSelected, Vector3 position, Vector3 target, Vector3 direction) =>
        Reserve(new(position, target, skillID, InvokeSkill, tgtPosSelected, direction));

    public virtual void SetEmotionStartFrom(int emotionNo, int effectRandomValue)
    {
        if (isAnyAction)
            return;
        emotionID = emotionNo;
        emotion_effect_random_value = effectRandomValue;
        EnqueueInputType(EmotionStart);
    }

    public virtual void SetEmotionEndFrom() => EnqueueInputType(EmotionEnd);

    /// <summary>
    /// Applies the server's list of areas on the ground in which skills have an effect for a while, and creates the new ones.
    /// </summary>
    public void SetLogTimeSkill(LongTimeSkillInfoPacket packet)
    {
        var running = packet.dataS!;
        foreach (var area in running)
        {
            if (!Array.Exists(usingLongTimeSkillS, known => known.skillElemId == area.skillElemId) && area.endTime > Clock.Now
                && GlobalResources.instance.skillData.Find(area.skillElemId) is { } skill)
                CommonApi.GenerateSkillAttackCollisions(this, skill, area.endTime - skill.cool_time, null, true, area.pos, 1);
        }
        usingLongTimeSkillS = running;
    }

    ActionInputType TakeInputAt(int index)
    {
        var type = inputTypeQueue[index];
        inputTypeQueue.RemoveAt(index);
        return type;
    }

    void Reserve(ReserveSkillInfo step)
    {
        EnqueueInputType(step.actionType);
        reserveSkills.Add(step);
    }

    void TakeInput()
    {
        switch (DequeueInputType())
        {
            case NoInput:
                WalkOrStand();
                break;
            case JumpFrom:
                SheatheCountCancel();
                StopSkill(true);
                PlaceOther(jumpFromPos, JumpTime);
                Jump(new(jumpDirectionX, 0, jumpDirectionZ));
                EmotionInit();
                break;
            case Rolling:
                SheatheCancel();
                StopSkill(true);
                PlaceOther(rollingFromPos, stepTime);
                StartRolling(Angles.ToRotation(rollingRotation));
                EmotionInit();
                break;
            case CastSpell:
                StartReserved(CastSpell, SkillState.Casting);
                break;
            case AdjustMove:
                StartReserved(AdjustMove, SkillState.AutoApproach);
                break;
            case InvokeSkill:
                StartReserved(InvokeSkill, SkillState.Appears);
                break;
            case EmotionStart:
                StartEmotion(GlobalResources.instance.emotionData.Find(emotionID));
                SheatheCountCancel();
                break;
            case EmotionEnd:
                EndEmotion();
                break;
        }
    }

    void StartReserved(ActionInputType type, SkillState state)
    {
        SheatheCancel();
        if (GetReserveSkillInfo(type) is not { } step)
            return;
        PlaceOther(step.position, IsMob ? WindUpTime : BlowTime);
        Face(step.target - step.position);
        skillContoroler.StartSkillState(GlobalResources.instance.skillData.Find(step.skillID), state, step.target, step.tgtPosSelected, step.CameraDirection);
    }

    /// <summary>Turns the character in a direction without tilting it.</summary>
    protected void Face(Vector3 way)
    {
        if (way is not { X: 0, Z: 0 })
            Transform.Rotation = Angles.Look(way with { Y = 0 });
    }
}
