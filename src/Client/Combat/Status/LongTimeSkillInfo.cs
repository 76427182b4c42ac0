namespace FieldPlayerControllerInfo;

/// <summary>An area of a skill that stays for a while.</summary>
public struct LongTimeSkillInfo
{
    public int skillElemId;

    /// <summary>Seconds that were left when the message was written.</summary>
    public long restTime;

    /// <summary>When it ends, on the engine's clock.</summary>
    public double endTime;
    public Vector3 pos;
}
