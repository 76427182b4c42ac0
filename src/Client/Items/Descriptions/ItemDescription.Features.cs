/*
 * Appends the lines about the job that a weapon or ring favours to a StringBuilder of the caller.
 * GetFeatureItemDesc tries the weapon form and then the ring form. Both add nothing if the item is
 * of another kind or its job is not found, so callers need no check of their own.
 */
using System.Text;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// Descriptions of weapons and rings that have bonuses for one job.
public static partial class ItemDescription
{
    public static void GetFeatureItemDesc(ItemElement item, StringBuilder text)
    {
        GetFeatureWeaponDesc(item, text);
        GetFeatureRingDesc(item, text);
    }

    public static void GetFeatureWeaponDesc(ItemElement item, StringBuilder text)
    {
        if (item is { isWeapon: true, appropreFeatureNo: > 0 } && GlobalResources.instance.jobData.FindByJobID(item.appropreFeatureNo) is { } job)
            text.Append($"{Text(ItemDetailUI108)}{job.name}\n{Label(SkillDetailUI51)}{item.characteristicTypeName}\n{Text(ItemDetailUI111)}\n");
    }

    public static void GetFeatureRingDesc(ItemElement item, StringBuilder text)
    {
        // Both numbers of the ring must name the same job; with 4 and 5, nothing is added.
        if (item is not { itemsubKind: FEATURE_RING, generalValue1: > 0 } || item.generalValue1 != item.appropreFeatureNo
            || GlobalResources.instance.jobData.FindByJobID(item.generalValue1) is not { } job)
            return;
        text.Append($"{Text(ItemDetailUI108)}{job.name}\n");
        var skills = GlobalResources.instance.featureRingSkillData.Find(item.itemNo);
        if (skills.Count > 0)
            text.Append(Text(ItemDetailUI109)).Append('\n');
        // OfType drops rows whose skillItemElement is null.
        foreach (var skill in skills.Select(row => row.skillItemElement).OfType<SkillItemElement>())
            text.Append(skill.fullName).Append('\n');
        text.Append(Text(ItemDetailUI110)).Append('\n');
    }
}
