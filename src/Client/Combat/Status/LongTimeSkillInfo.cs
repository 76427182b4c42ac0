namespace FieldPlayerControllerInfo;

/// <summary>An area that a skill has created and that stays active for a while.</summary>
public struct LongTimeSkillInfo
{
    public int skillElemId;

    /// <summary>Remaining seconds of the area when the message was sent.</summary>
    public long restTime;

    /// <summary>Time at which the area disappears, on the engine's clock.</summary>
    public double endTime;
    public Vector3 pos;
}
