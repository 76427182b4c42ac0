/// <summary>
/// Loads no skill sets: Create ignores its bytes and returns false.
/// </summary>
public sealed class AISkillSetData : DataParseRecordListAbstract<string, AISkillSetElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AISkillSetElement;
