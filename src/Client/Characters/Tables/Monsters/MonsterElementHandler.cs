/// <summary>A monster that another record refers to by ID.</summary>
public class MonsterElementHandler(int monsterNo) : MasterDataHandlerInt<MonsterElement>(monsterNo)
{
    public int monsterNo
    {
        get => key;
        set => key = value;
    }

    public MonsterElement? monsterElement => element;

    protected override MonsterElement? masterElement => GlobalResources.instance.monsterData.Find(key);

    public override string ToString() => element?.monster_jname ?? "";
}
