using RandomStatusType = InventoryListResponsePacket.RandomStatusType;
using static InventoryListResponsePacket.RandomStatusType;

namespace LocalServer;

/// <summary>
/// Bonuses that an item gives to its wearer, with all its improvements. All code that uses or shows the bonuses of a single item calls this
/// class, so that a new kind of improvement has to be added only here.
/// </summary>
static partial class ItemWorth
{
    public static BuffAffectInfo Of(Item item, Server server)
    {
        var worth = new BuffAffectInfo();
        Add(item, worth, server);
        return worth;
    }

    /// <summary>Adds the bonuses of an item to a sum.</summary>
    public static void Add(Item item, BuffAffectInfo sum, Server server, FieldStatusElement? corrections = null)
    {
        if (server.Tables.itemData.Find(item.No) is not { } kind)
            return;
        // Levels above the normal maximum count like normal levels.
        var beyond = item.LimitOverLevel;
        var refinings = item.RefineLevel;
        if (corrections is not null)
        {
            beyond = beyond * (kind.isWeapon ? corrections.limitover_atk_rate : corrections.limitover_def_rate) / 100;
            refinings = refinings * (kind.isWeapon ? corrections.refine_atk_rate : corrections.refine_def_rate) / 100;
        }
        var level = item.Level + beyond;
        AddPower(kind, level, refinings, sum);
        var (hp, sp) = CommonUtil.CalcLifeParam(kind, level);
        sum.addMHP += hp;
        sum.addMSP += sp;
        // Each awakening adds the same amount to all status values.
        var awake = item.Arousals * server.Tables.constData.arousalStatusUpValue;
        sum.addStr += kind.adjustSTR + awake;
        sum.addInt += kind.adjustINT + awake;
        sum.addVit += kind.adjustVIT + awake;
        sum.addMen += kind.adjustMEN + awake;
        sum.addDex += kind.adjustDEX + awake;
        sum.addHit += kind.HIT;
        foreach (var option in item.Options)
            Add(option, sum);
    }

    /// <summary>Draws two random status bonuses for a new item. The item table contains their maximum.</summary>
    public static ItemOption[] Draw(ItemElement kind, Random random)
    {
        if (!kind.isRandomStatusItem)
            return [];
        RandomStatusType[] values = [STATUS_TYPE_STR, STATUS_TYPE_INT, STATUS_TYPE_VIT, STATUS_TYPE_MEN, STATUS_TYPE_DEX];
        random.Shuffle(values);
        return [.. values.Take(2).Select(value => new ItemOption(value, random.Next(kind.randomstatus_id) + 1))];
    }

    /// <summary>
    /// Status bonuses that an item can pass on to other gear. A materia (an item made for this purpose) without individual bonuses passes
    /// on those in the item table.
    /// </summary>
    public static ItemOption[] OptionsOf(Item item, ItemElement? kind) => item.Options.Length > 0 || kind is not { isMateriaFlg: true } ? item.Options :
    [
        .. new ItemOption[]
        {
            new(STATUS_TYPE_STR, kind.adjustSTR), new(STATUS_TYPE_INT, kind.adjustINT), new(STATUS_TYPE_VIT, kind.adjustVIT), new(STATUS_TYPE_MEN, kind.adjustMEN),
            new(STATUS_TYPE_DEX, kind.adjustDEX), new(STATUS_TYPE_HP, kind.adjustHP), new(STATUS_TYPE_SP, kind.adjustSP),
        }.Where(option => option.Value != 0),
    ];

    static void AddPower(ItemElement kind, int level, int refinings, BuffAffectInfo sum)
    {
        CommonUtil.CalcWeaponParam(kind, level, out var atkToPlayer, out var atkToMob, out var matkToPlayer, out var matkToMob);
        CommonUtil.CalcClothParam(kind, level, out var defToPlayer, out var mdefToPlayer);
        CommonUtil.CalcClothParamToMob(kind, level, out var defToMob, out var mdefToMob);
        sum.addAtkToPlayer += Refined(atkToPlayer);
        sum.addAtkToMob += Refined(atkToMob);
        sum.addMatkToPlayer += Refined(matkToPlayer);
        sum.addMatkToMob += Refined(matkToMob);
        sum.addDefToPlayer += Refined(defToPlayer);
        sum.addMdefToPlayer += Refined(mdefToPlayer);
        sum.addDefToMob += Refined(defToMob);
        sum.addMdefToMob += Refined(mdefToMob);

        int Refined(int value) => CommonUtil.Refined(value, refinings);
    }

    // Attack has a lower and an upper value. The lower one is used against players, the upper one against monsters.
    static void Add(ItemOption option, BuffAffectInfo sum)
    {
        var value = option.Value;
        switch (option.Kind)
        {
            case STATUS_TYPE_MIN_ATK: sum.addAtkToPlayer += value; break;
            case STATUS_TYPE_MAX_ATK: sum.addAtkToMob += value; break;
            case STATUS_TYPE_MIN_MATK: sum.addMatkToPlayer += value; break;
            case STATUS_TYPE_MAX_MATK: sum.addMatkToMob += value; break;
            case STATUS_TYPE_DEF or STATUS_TYPE_ADD_DEF:
                sum.addDefToPlayer += value;
                sum.addDefToMob += value;
                break;
            case STATUS_TYPE_MDEF or STATUS_TYPE_ADD_MDEF:
                sum.addMdefToPlayer += value;
                sum.addMdefToMob += value;
                break;
            case STATUS_TYPE_STR: sum.addStr += value; break;
            case STATUS_TYPE_VIT: sum.addVit += value; break;
            case STATUS_TYPE_INT: sum.addInt += value; break;
            case STATUS_TYPE_MEN: sum.addMen += value; break;
            case STATUS_TYPE_DEX: sum.addDex += value; break;
            case STATUS_TYPE_HP: sum.addMHP += value; break;
            case STATUS_TYPE_SP: sum.addMSP += value; break;
        }
    }
}
