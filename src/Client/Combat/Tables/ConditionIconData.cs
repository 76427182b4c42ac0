/// <summary>Table of the icons and visual effects of status conditions, such as poison.</summary>
public sealed class ConditionIconData : DataAbstract<ConditionIconElement>
{
    public override bool Create(byte[]? bytes) => Create("ConditionIcons", bytes, ReadElement);

    /// <summary>Returns the entry for a status condition. If the table has none, the result has no icon and no effect.</summary>
    public ConditionIconElement Find(ConditionIconElement.Target target) => FindInternal(icon => icon.id == target) ?? new() { id = target };
}

public sealed class ConditionIconElement : ITableRecord
{
    public enum Target
    {
        None,
        Stun,
        Poison,
        Sleep,
        Sick,
        ResistCondition,
        SealedSkill,
        AntiHeal,
        Frostbite,
        OnDamage,
        Bleed,
        Silence,
        Petrify,
        Stop,
        Shock,
        Blind,
        Flash,
        Detain,
        Confuse,
        Fear,
        Curse,
        SealedDash,
        Guts,
        BreakArmor,
        BreakWeapon,
        Regene,
    }

    public Target id;
    public string iconName = "", effectId = "", descText = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref iconName, "icons");
        c.Str8(ref effectId, "Effects");
        c.Str16(ref descText, (int)id, column: 1);
    }
}
