using static InventoryListResponsePacket.RandomStatusType;

namespace LocalServer;

/// <summary>
/// What a thing gives to whoever wears it, as it has become. Whatever uses or tells the values of a single item asks here,
/// so that whoever lets items grow in a new way adds it here and nowhere else.
/// </summary>
static partial class ItemWorth
{
    public static BuffAffectInfo Of(Item item, Server server)
    {
        var worth = new BuffAffectInfo();
        Add(item, worth, server);
        return worth;
    }

    /// <summary>Adds it to what the wearer has already.</summary>
    public static void Add(Item item, BuffAffectInfo sum, Server server)
    {
        if (server.Tables.itemData.Find(item.No) is not { } kind)
            return;
        AddPower(kind, item.Level, sum);
        var (hp, sp) = CommonUtil.CalcLifeParam(kind, item.Level);
        sum.addMHP += hp;
        sum.addMSP += sp;
        sum.addStr += kind.adjustSTR;
        sum.addInt += kind.adjustINT;
        sum.addVit += kind.adjustVIT;
        sum.addMen += kind.adjustMEN;
        sum.addDex += kind.adjustDEX;
        sum.addHit += kind.HIT;
        foreach (var option in item.Options)
            Add(option, sum);
    }

    static void AddPower(ItemElement kind, int level, BuffAffectInfo sum)
    {
        CommonUtil.CalcWeaponParam(kind, level, out var atkToPlayer, out var atkToMob, out var matkToPlayer, out var matkToMob);
        CommonUtil.CalcClothParam(kind, level, out var defToPlayer, out var mdefToPlayer);
        CommonUtil.CalcClothParamToMob(kind, level, out var defToMob, out var mdefToMob);
        sum.addAtkToPlayer += atkToPlayer;
        sum.addAtkToMob += atkToMob;
        sum.addMatkToPlayer += matkToPlayer;
        sum.addMatkToMob += matkToMob;
        sum.addDefToPlayer += defToPlayer;
        sum.addMdefToPlayer += mdefToPlayer;
        sum.addDefToMob += defToMob;
        sum.addMdefToMob += mdefToMob;
    }

    // Attack comes in a lower and an upper value, which are those against players and against monsters.
    static void Add(ItemOption option, BuffAffectInfo sum)
    {
        var value = option.Value;
        switch (option.Kind)
        {
            case STATUS_TYPE_MIN_ATK: sum.addAtkToPlayer += value; break;
            case STATUS_TYPE_MAX_ATK: sum.addAtkToMob += value; break;
            case STATUS_TYPE_MIN_MATK: sum.addMatkToPlayer += value; break;
            case STATUS_TYPE_MAX_MATK: sum.addMatkToMob += value; break;
            case STATUS_TYPE_DEF or STATUS_TYPE_ADD_DEF: (sum.addDefToPlayer, sum.addDefToMob) = (sum.addDefToPlayer + value, sum.addDefToMob + value); break;
            case STATUS_TYPE_MDEF or STATUS_TYPE_ADD_MDEF: (sum.addMdefToPlayer, sum.addMdefToMob) = (sum.addMdefToPlayer + value, sum.addMdefToMob + value); break;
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
