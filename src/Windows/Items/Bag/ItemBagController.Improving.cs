using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Improving items without a smith.
public partial class ItemBagController
{
    /// <summary>Ways in which an item can be improved now, by the positions of their buttons.</summary>
    public ILookup<BagCommandMenu.Kind, GrowthCommands.Entry> GrowthOf(Bag item) => GrowthCommands.For(item, equipChecker).ToLookup(way => way.Place);

    /// <summary>Improves an item in one of several ways. If there is more than one, the player chooses.</summary>
    public IEnumerator ExecuteUpgradeCommand(GrowthCommands.Entry[] ways, Bag item)
    {
        if (SceneManager.inst.isStatusRestrictField && equipChecker.IsUsedEquip(item.itemUniqueNo))
        {
            yield return OkDialog.Tell(OfficialPvMenuUI22);
            yield break;
        }
        var chosen = 0;
        if (ways.Length > 1)
            yield return SelectValueDialog.Create((index, isMeant) => chosen = isMeant ? index : -1, StringTable.GetStringTable(BagBlacksmithUI2),
                ways.Select(way => StringTable.GetStringTable(way.Text)));
        if (chosen < 0)
            yield break;
        var isChanged = false;
        yield return ways[chosen].Run(changed => isChanged = changed, item, frameWindowNavigation);
        if (isChanged)
            yield return ShowGear();
        Guide();
    }
}
