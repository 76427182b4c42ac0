using System.Collections;
using Equip;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// Offers whatever can make the chosen thing or pet better.
public partial class EquipContentViewController
{
    void OnSelectEquipUpgrade() => StartTask(OnSelectEquipUpgradeInternal());

    IEnumerator OnSelectEquipUpgradeInternal()
    {
        const string key = "OnSelectEquipUpgrade";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        yield return CommonUtilBase.WhileConnecting(data.EquipChecker());
        var (ways, isChanged) = (WaysToImprove(), false);
        if (ways.Length == 0)
        {
            yield return OkDialog.Create(null, "", StringTable.GetStringTable(EquipUogradeSelectUI11));
            yield break;
        }
        Func<Action<bool>, IEnumerator>? chosen = null;
        yield return ChooseWay(ways, way => chosen = way);
        if (chosen is null)
            yield break;
        yield return chosen(changed => isChanged = changed);
        if (isChanged)
        {
            yield return UpdateGroup(isUpdateRank: true, isUpdateItem: true);
            contentView.avatarViewer.PreviewUpdate(data.CurrentEquipAvatarDisplay());
        }
    }

    (StringTable.TableData text, Func<Action<bool>, IEnumerator> run)[] WaysToImprove()
    {
        var navigation = frameWindowController.frameWindowNavigation;
        if (PetIn(selectedEquipPart) is { petsElement: { } kind } pet)
            return GlobalResources.instance.petsData.FindNextRankPet(kind) is null ? [Feed()] : [Feed(), (UpgradeUISelectUI3, done => EquipUpgradeUtil.PetEvolution(done, pet, navigation))];
        var item = data.GetItemInfoInCurrentEquipSet(selectedEquipPart);
        return [.. GrowthCommands.For(item, data.equipChecker!).Select(way => (way.Text, (Func<Action<bool>, IEnumerator>)(done => way.Run(done, item, navigation))))];

        (StringTable.TableData, Func<Action<bool>, IEnumerator>) Feed() => (UpgradeUISelectUI2, done => EquipUpgradeUtil.PetUpgrade(done, pet, navigation));
    }

    static IEnumerator ChooseWay((StringTable.TableData text, Func<Action<bool>, IEnumerator> run)[] ways, Action<Func<Action<bool>, IEnumerator>> choose)
    {
        var isDone = false;
        var menu = MenuWindowBase.Create(StringTable.GetStringTable(UpgradeUISelectUI1), UiWindowNameEnum.UpgradeUISelectMenu, () => isDone = true);
        (menu.maxRowCount, menu.layout.CellSize) = (6, menu.layout.CellSize with { X = 500 });
        foreach (var (text, run) in ways)
            menu.AddButton(StringTable.GetStringTable(text), () =>
            {
                choose(run);
                isDone = true;
            });
        menu.maxButtonPerRow = (ways.Length + 1) / 2;
        yield return new Until(() => isDone || !menu.Exists());
        if (menu.Exists())
            menu.Object.Destroy();
    }
}
