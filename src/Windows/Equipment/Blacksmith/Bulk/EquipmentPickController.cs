using static ItemElement;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

namespace GELM;

/// <summary>Lets the player pick weapons and armour from all storages.</summary>
public abstract class EquipmentPickController : ItemSelectInventoryListController
{
    protected override SortKind[] sortKinds =>
        [SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.Rank_Asc, SortKind.Rank_Desc, SortKind.Level_Asc, SortKind.Level_Desc];

    protected override ItemDispCheck.DetailFilteringElement[] detailGroups => ItemDispCheck.EquipmentGroups;

    protected override (string, List<NewItemKind>)[] GetFilteringData() =>
    [
        (StringTable.GetStringTable(ItemBagMenuUI5), [NewItemKind.ASTERISK]),
        (StringTable.GetStringTable(ItemBagMenuUI7), [NewItemKind.WEAPON]),
        (StringTable.GetStringTable(ItemBagMenuUI8), [NewItemKind.ARMOR]),
    ];
}
