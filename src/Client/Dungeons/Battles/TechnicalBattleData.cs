/// <summary>Table of skill battles, which are scored by the number of defeated monsters, by damage or by time.</summary>
public sealed class TechnicalBattleData : DungeonData
{
    public override bool Create(byte[]? bytes) => Create("TechnicalBattle", bytes);

    public new TechnicalBattleElement? Find(int id) => (TechnicalBattleElement?)base.Find(id);
    public TechnicalBattleElement? Find(Predicate<TechnicalBattleElement> match) => values.Cast<TechnicalBattleElement>().FirstOrDefault(battle => match(battle));
    public List<TechnicalBattleElement> FindAll(Predicate<TechnicalBattleElement> match) => [.. values.Cast<TechnicalBattleElement>().Where(battle => match(battle))];

    protected override DungeonElement ReadElement(RecordCodec codec) => ReadDeclared<TechnicalBattleElement>(codec);
}
