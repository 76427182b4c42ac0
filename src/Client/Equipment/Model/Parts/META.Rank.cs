/*
 * Builds the text that shows equipment ranks to the player. RankText is a coroutine that yields
 * two steps of EquipData in turn, joins the rank of the whole equipment with that of one group,
 * and hands the result to a callback. GroupEquipRank only formats bonuses that the caller already
 * has, so it can also be used without the coroutine.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static GELM.IntegrateEquip.EquipGroup;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

public static partial class META
{
    /// <summary>Calls back with a text about the equipment rank of the whole equipment and of one group.</summary>
    public static IEnumerator RankText(Action<string> dst, EquipData data, EquipGroup group, bool isForce)
    {
        // This step is yielded before BuffAffectInfo is started, so the callback below reads
        // playerStatus only after it.
        yield return data.CharStatus(isForce: isForce);
        yield return data.BuffAffectInfo(bonuses =>
        {
            var rank = $"{StringTable.GetStringTable(StatusMainUI44)}:{PlayerController.inst.playerStatus.playerRank.EquipRankText()}";
            // An empty group text also drops the separator, so the player sees the overall rank
            // alone.
            dst(GroupEquipRank(group, bonuses) is { Length: > 0 } ofGroup ? $"{rank} / {ofGroup}" : rank);
        }, isForce);
    }

    /// <summary>
    /// Text with the equipment rank of a group. If the game has no text for the rank of weapons, no equipment ranks are shown.
    /// </summary>
    public static string GroupEquipRank(EquipGroup group, CharacterBuffAffectInfoResponsePacket buffAffectInfoResponse)
    {
        var total = buffAffectInfoResponse.total;
        // This label is checked before the switch, so without it every group returns an empty
        // text, not only Armor.
        if (StringTable.GetStringTable(IntegrateEquipRankLabel1) is not { Length: > 0 } weapons)
            return "";
        // Armor shows two ranks, for weapons and armor, while paired groups such as Jewelry1 and
        // Jewelry2 share one. Groups that are not listed, such as None, give an empty text.
        return group switch
        {
            Armor => $"{weapons}: {total.equipRankWeapon.EquipRankText()}  {Line(IntegrateEquipRankLabel2, total.equipRankArmor)}",
            Accessory1 or Accessory2 => Line(IntegrateEquipRankLabel3, total.equipRankAccessory),
            Jewelry1 or Jewelry2 => Line(IntegrateEquipRankLabel4, total.equipRankExcAccessory),
            Crystal => Line(IntegrateEquipRankLabel5, total.equipRankCrystalCase),
            Pet => Line(IntegrateEquipRankLabel6, total.equipRankPetCase),
            Element => Line(IntegrateEquipRankLabel7, total.equipRankElementCase),
            JobRing => Line(IntegrateEquipRankLabel8, total.equipRankFeatureRing),
            Resist => Line(IntegrateEquipRankLabel9, total.equipRankResistCase),
            Arousal => Line(IntegrateEquipRankLabel10, total.equipRankArousal),
            LimitOver => Line(IntegrateEquipRankLabel11, total.equipRankLimitOver),
            Refine => Line(IntegrateEquipRankLabel12, total.equipRankRefine),
            SoulOrb or SoulOrbEx => Line(IntegrateEquipRankLabel13, total.equipRankEquipSoulOrbCase),
            _ => "",
        };

        static string Line(StringTable.TableData label, float rank) => $"{StringTable.GetStringTable(label)}: {rank.EquipRankText()}";
    }
}
