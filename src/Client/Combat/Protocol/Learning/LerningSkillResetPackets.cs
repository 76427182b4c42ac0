/// <summary>Requests that the character forgets all skills of a job. The player gets the skill points back.</summary>
public sealed class LerningSkillResetRequest(int targetFeatureNo) : RequestPacket
{
    public int targetFeatureNo = targetFeatureNo;

    public override void Body(Codec c) => c.I32(ref targetFeatureNo);
}

public sealed class LerningSkillResetResponsePacket : ResultResponsePacket;
