namespace FieldPlayerControllerInfo;

/// <summary>An area that a skill leaves behind for a while.</summary>
public struct LongTimeSkillInfo
{
    public int skillElemId;

    /// <summary>Remaining seconds when the message was sent.</summary>
    public long restTime;

    /// <summary>End time on the engine's clock.</summary>
    public double endTime;
    public Vector3 pos;
}
