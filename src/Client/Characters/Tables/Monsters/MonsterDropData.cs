/// <summary>Table of the items that monsters drop.</summary>
public sealed class MonsterDropData : DataParseRecordListAbstract<int, MonsterDropElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, drop => drop.monsterNo);

    public List<MonsterDropElement> Find(int monster_no) => FindInternal(monster_no);

    public List<MonsterDropElement> FindByItemNo(int itemNo) =>
        FindAllInternal(drop => drop.itemNo == itemNo && drop.dropType == MonsterDropElement.DropType.Normal);

    public List<MonsterDropElement> Find(byte fieldType, int monsterNo, int statusNo, int monsterLv, MonsterDropElement.DropType dropType) =>
        Find(new SearchSetting { fieldType = fieldType, monsterNo = monsterNo, statusNo = statusNo, monsterLv = monsterLv, dropType = dropType });

    public List<MonsterDropElement> Find(SearchSetting setting) => Find(setting.monsterNo).FindAll(drop =>
        drop.dropType == setting.dropType
        && (drop.mobStatusNo < 1 || drop.mobStatusNo == setting.statusNo)
        && (drop.mobLv < 1 || drop.mobLv == setting.monsterLv));

    public sealed class SearchSetting
    {
        public byte fieldType;
        public int monsterNo;
        public int statusNo;
        public int monsterLv;
        public MonsterDropElement.DropType dropType = MonsterDropElement.DropType.Normal;
    }
}
