/// <summary>
/// Loads no monsters, since Create returns false whatever it receives.
/// </summary>
public sealed class DefenseMonsterData : DataParseRecordListAbstract<int, DefenseMonsterElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class DefenseMonsterElement;
