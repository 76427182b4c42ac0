using SystemExtension.GameNumber;

public sealed class MonsterCountPair(int monsterNo, int count) : MonsterElementHandler(monsterNo)
{
    public int count = count;

    public override bool isValid => base.isValid && count > 0;

    public override string ToString() => element is null ? "" : base.ToString().KeyCountText(count);
}
