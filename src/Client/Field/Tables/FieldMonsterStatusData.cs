/// <summary>Table of status values that a monster has only on certain maps.</summary>
public sealed class FieldMonsterStatusData : DataParseRecordDicAbstract<int, FieldMonsterStatusElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, status => status.mobstatus_no);

    public FieldMonsterStatusElement? Find(int mobStatusNo) => FindInternal(mobStatusNo);

    public int GetActionType(MonsterElement? mobElement, int fieldNoForMob) => GetActionType(mobElement, [fieldNoForMob]);

    /// <summary>Behaviour of a monster: that of the first map that defines one for it, otherwise the monster's own.</summary>
    public int GetActionType(MonsterElement? mobElement, int[]? fieldsNoForMob)
    {
        if (mobElement is null)
            return 0;
        foreach (var field in fieldsNoForMob ?? [])
        {
            if (field != 0
                && tables.fieldMonsterData.Find(field, mobElement.monster_no) is { } placement
                && Find(placement.mobstatus_no) is { } status)
                return status.monsteraction_no;
        }
        return mobElement.monsteraction_no;
    }
}
