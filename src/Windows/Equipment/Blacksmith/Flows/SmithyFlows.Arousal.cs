using System.Collections;
using SystemExtension.GameNumber;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Awakens an item several times in a row, with the upgrades that are needed in between.
public static partial class SmithyFlows
{
    extension(EquipUpgradeUtil)
    {
        /// <summary>
        /// Opens the window in which an item is awakened once. The callback receives true if that succeeded; it is not called if awakening
        /// is refused.
        /// </summary>
        public static IEnumerator EquipArousal(Action<bool> result, Bag item, FrameWindowNavigation? navigation)
        {
            var refusal = GetArousalRefusal(item)
                ?? (EquipArousalUtil.GetNeededLevel(item.itemElement!, item.arousalCount + 1) is var level && item.upgrade_count < level
                    ? StringTable.GetStringTable(EquipArousalUI66, level) : null);
            var isLoaded = false;
            return refusal is null
                ? Show(result, item, navigation, new EquipArousalDetailData(item), data => data.InitTask(() => isLoaded = true),
                    (onClose, _, data, windows) => EquipArousalDetailController.Create(onClose, data, windows), _ => isLoaded ? null : StringTable.SystemUI1)
                : Tell(refusal, Text(EquipArousalUI10));
        }

        /// <summary>
        /// Calculates how often the player can afford to awaken an item, asks how many times to do it, and awakens the item. Calls back if
        /// any awakening was begun.
        /// </summary>
        public static IEnumerator EquipMultiArousal(Action<bool> dest, Bag targetItemInfo, ConsumableEquipChecker? equipChecker = null)
        {
            if (GetArousalRefusal(targetItemInfo) is { } refusal)
            {
                yield return Tell(refusal, Text(EquipArousalUI10));
                yield break;
            }
            ArousalPlan? plan = null;
            List<Bag> items = [];
            yield return CommonUtilBase.WhileConnecting(PlanArousals((made, known) => (plan, items) = (made, known), targetItemInfo, equipChecker));
            if (plan is not { Stages.Count: > 0 and var most })
            {
                yield return Tell(plan?.Lack ?? StringTable.SystemUI1, Text(EquipArousalUI10));
                yield break;
            }
            // A newcomer in the lesson awakens the item only once, and keeps the rest of the materials.
            var lesson = EquipUpgradeTutorialTaskBase.About(EquipUpgradeCommand.Arousal);
            if (lesson is not null)
                most = 1;
            var chosen = 0;
            yield return AskHowOften(count => chosen = count, most, EquipArousalUI73);
            if (chosen == 0)
                yield break;
            var isMeant = false;
            yield return AskBeforeLoss(answer => isMeant = answer, "", $"{StringTable.GetStringTable(EquipArousalUI75, chosen)}\n\n"
                + $"{EquipArousalUtil.TellGain(targetItemInfo)}\n\n{Bill(plan.Stages[..chosen], plan.Money)}");
            lesson?.LeadOut();
            if (isMeant)
                yield return AskForBetter(answer => isMeant = answer,
                    plan.Stages[..chosen].Select(stage => stage.Equal).OfType<Bag>().Select(equal => (equal, targetItemInfo.itemElement!)));
            if (!isMeant)
                yield break;
            yield return Awaken(targetItemInfo, plan.Stages[..chosen], items);
            dest(true);
        }
    }

    /// <summary>
    /// Asks for confirmation before an item that the player has improved is used up. A lesson does not point at the answer, because the
    /// loss is the player's decision.
    /// </summary>
    internal static YesNoDialog AskBeforeLoss(Action<bool> result, string title, string message)
    {
        Lesson?.SetUnFocus();
        var question = YesNoDialog.Create(result, title, message);
        return Lesson is null ? question : question.ForGood();
    }

    static IEnumerator PlanArousals(Action<ArousalPlan, List<Bag>> result, Bag target, ConsumableEquipChecker? checker)
    {
        if (checker is null)
        {
            checker = new();
            yield return checker.Initialize();
        }
        var inventory = new InventoryDataController(InventoryType.BAG, InventoryType.GARAGE);
        yield return inventory.Load(inventory.inventories);
        long? money = null;
        yield return CommonApi.GetCharaMoneyStart(reply => money = reply.inAccountMoney);
        var items = inventory.Search(_ => true);
        if (money is { } gold && checker.EquipList is not null)
            result(new(target, items, gold, item => checker.CheckConsumable(item.itemUniqueNo), Now), items);
    }

    static IEnumerator Awaken(Bag target, List<ArousalPlan.Stage> stages, List<Bag> items)
    {
        var isDone = true;
        var unused = new Dictionary<long, int>();
        var progress = WindowDialog.Create("", "", DialogBase.BackgroundType.Tint);
        try
        {
            foreach (var stage in stages)
            {
                progress.SetMessage($"{Text(EquipArousalUI76)}\n{stage.Count} / {stages[^1].Count}");
                yield return Feed(fed => isDone = fed, unused, target.itemUniqueNo, stage.Threads);
                if (isDone && stage.Equal is { } equal)
                    yield return Feed(fed => isDone = fed, unused, equal.itemUniqueNo, stage.EqualThreads);
                if (!isDone)
                    break;
                yield return new Seconds(Constants.equipMultiArousalDbDelay);
                isDone = false;
                yield return CommonApi.BuildArosalStart((result, isAwake) => isDone = result == ServerApiResult.GAMEAPIRESULT_OK && isAwake,
                    target.itemUniqueNo, stage.Equal?.itemUniqueNo ?? 0, Amounts(stage.Crystals), Amounts(stage.RiftStones), []);
                if (!isDone)
                    break;
                EquipUpgradeTutorialTaskBase.MarkLearned(EquipUpgradeCommand.Arousal);
                yield return new Seconds(Constants.equipMultiCustomDelay);
            }
        }
        finally
        {
            progress.Close();
        }
        yield return Tell(Text(isDone ? EquipArousalUI77 : EquipArousalUI78));
        yield return TellUnused(unused, items);
    }

    static AmountStackInfo[] Amounts(List<Bag> piles) => [.. piles.Select(pile => new AmountStackInfo(pile.itemUniqueNo, pile.itemCount))];

    /// <summary>Text with the total of all materials, followed by those of each awakening.</summary>
    static string Bill(List<ArousalPlan.Stage> stages, long money)
    {
        List<string> lines = [Text(EquipArousalUI100), .. Costs(stages.SelectMany(stage => stage.Materials), stages.Sum(stage => stage.Cost)), Owned(money)];
        if (stages.Count > 1)
            lines.AddRange(stages.SelectMany(stage => (string[])["", StringTable.GetStringTable(EquipArousalUI74, stage.Count), .. Costs(stage.Materials, stage.Cost)]));
        return string.Join('\n', lines);
    }

    static IEnumerable<string> Costs(IEnumerable<Bag> materials, long money) =>
    [
        .. materials.GroupBy(item => item.itemNo).Select(same => same.First() with { itemCount = same.Sum(item => item.itemCount) })
            .OrderBy(item => (item.itemElement!.itemsubKind, item.itemElement.itemLv, item.itemElement.generalValue1)).Select(MaterialLine),
        money.MoneyText().MoneyPrefixed(),
    ];

    static string Owned(long money) => $"({Text(Common_HaveGoldLabel)}: {money.MoneyText().MoneyPrefixed()})";

    static string MaterialLine(Bag item) => $"{item.fullName}{(item.itemElement is { upgMaxLv: > 0 } ? $" Lv{item.upgrade_count}" : "")} x {item.itemCount}";
}
