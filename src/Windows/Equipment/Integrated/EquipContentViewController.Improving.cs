using System.Collections;
using Equip;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// Ways to improve the chosen item or pet.
public partial class EquipContentViewController
{
    /// <summary>
    /// One way to improve the chosen item or pet. Its coroutine passes true to its callback if anything changed; the callback is not called
    /// if the improvement is refused.
    /// </summary>
    readonly record struct Way(EquipUpgradeCommand Command, StringTable.TableData Text, Func<Action<bool>, IEnumerator> Run);

    bool IsImproving => taskBlockGroup.CheckBlock(nameof(OnSelectEquipUpgrade));

    void OnSelectEquipUpgrade() => StartTask(OnSelectEquipUpgradeInternal());

    IEnumerator OnSelectEquipUpgradeInternal()
    {
        if (IsImproving)
            yield break;
        using var block = taskBlockGroup.Block(nameof(OnSelectEquipUpgrade));
        yield return CommonUtilBase.WhileConnecting(data.EquipChecker());
        var ways = WaysToImprove();
        var lesson = TutorialTaskAbstract.Running<EquipUpgradeTutorialTaskBase>();
        if (ways.Length == 0)
            yield return TutorialTaskAbstract.SetFocus(lesson, OkDialog.Tell(EquipUogradeSelectUI11), null);
        var chosen = default(Way);
        var answer = default(bool?);
        if (lesson is null ? ways.Length > 0 : Array.Exists(ways, way => way.Command == lesson.upgradeType))
            yield return ChooseWay(ways, lesson, way => chosen = way);
        if (chosen.Run is not null)
            yield return chosen.Run(changed => answer = changed);
        // Does not continue the lesson if the player chose another improvement than the one that it shows.
        if (chosen.Run is not null && chosen.Command != lesson?.upgradeType)
            lesson = null;
        if (answer is true)
        {
            yield return UpdateGroup(isUpdateRank: true, isUpdateItem: true);
            contentView.avatarViewer.PreviewUpdate(data.CurrentEquipAvatarDisplay());
            if (META.IsPet(selectedEquipPart))
                contentView.petViewer.PreviewStart(PlayerController.inst.TakePetNo);
        }
        // If the player opened the right window but changed nothing, the lesson still continues to its end, because it has shown the
        // window.
        if (answer is false)
            lesson?.SetStep(TutorialTaskAbstract.BaseStep.ToClose);
        else
            lesson?.LeadOut();
        Guide();
    }

    Way[] WaysToImprove()
    {
        var navigation = frameWindowController.frameWindowNavigation;
        if (PetIn(selectedEquipPart) is { petsElement: { } kind } pet)
        {
            var feeding = new Way(EquipUpgradeCommand.PetUpgrade, PetStrollUI2, done => EquipUpgradeUtil.PetUpgrade(done, pet, navigation));
            return GlobalResources.instance.petsData.FindNextRankPet(kind) is null ? [feeding]
                : [feeding, new(EquipUpgradeCommand.PetEvolution, UpgradeUISelectUI3, done => EquipUpgradeUtil.PetEvolution(done, pet, navigation))];
        }
        var item = data.GetItemInfoInCurrentEquipSet(selectedEquipPart);
        return Array.ConvertAll(GrowthCommands.For(item, data.equipChecker!), entry => new Way(entry.Command, entry.Text, done => entry.Run(done, item, navigation)));
    }

    static IEnumerator ChooseWay(Way[] ways, EquipUpgradeTutorialTaskBase? lesson, Action<Way> choose)
    {
        var isDone = false;
        var menu = MenuWindowBase.Create(StringTable.GetStringTable(UpgradeUISelectUI1), UiWindowNameEnum.UpgradeUISelectMenu, () => isDone = true);
        var columns = (ways.Length + 1) / 2;
        menu.maxRowCount = 6;
        menu.maxButtonPerRow = columns;
        menu.layout.CellSize = menu.layout.CellSize with { X = UpgradeUISelectMenu.GetCellWidth(menu.layout, columns) };
        foreach (var way in ways)
        {
            var button = menu.AddButton(StringTable.GetStringTable(way.Text), () =>
            {
                choose(way);
                isDone = true;
            });
            if (way.Command == lesson?.upgradeType)
                lesson.SetFocus(menu, button, null);
        }
        yield return new Until(() => isDone || !menu.Exists());
        if (menu.Exists())
            menu.Object.Destroy();
    }
}
