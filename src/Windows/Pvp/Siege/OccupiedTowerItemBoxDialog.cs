/*
 * Opens the chest of a fort: asks the server about the fort, claims the reward if one is due and
 * tells the player the outcome. Register links the dialog to its NPC, and Create shows it with an
 * empty message. OnStart then launches OnStartContent, whose handle OnClick checks before it lets
 * the dialog close. OnStartContent condenses the server's answers into an ItemGetStatus, from
 * which CreateMessage makes the text.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>The chest of a fort, with a reward for players who have held the fort through a siege.</summary>
public sealed class OccupiedTowerItemBoxDialog : OkDialog
{
    const string Path = "GELM/OccupiedTower/OccupiedTowerItemBoxDialog";

    [Bound] Button _helpBookButton = null!;
    /// <summary>
    /// Null until OnStart has run; OnClick treats that like a task that is not done.
    /// </summary>
    TaskHandle? opening;

    /// <summary>
    /// ItemGet: the reward went to the bag. BagOver: the bag was full and the garage took it.
    /// ItemOver: the garage attempt failed as well. Acquired: nothing is left to take. Non: the
    /// fort has not been held through a siege.
    /// </summary>
    enum ItemGetStatus { ItemGet, BagOver, ItemOver, Acquired, Error, Non }

    public static OccupiedTowerItemBoxDialog Create()
    {
        // Rank 0 is a provisional title, replaced once the fort is loaded.
        var dialog = Create<OccupiedTowerItemBoxDialog>(Path, CanvasManager.Layer.Dialog, null, TitleOf(0), StringTable.OkUI1, BackgroundType.Tint);
        dialog.messageText.Value = "";
        return dialog;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.OccupiedTowerItemBox, _ => Create().Object, NpcServices.Ending.QuestsAndReport);

    protected override void OnStart()
    {
        base.OnStart();
        var help = FrameWindowControllerAbstract.FindHelpBook(UiWindowNameEnum.OccupiedTowerItemBox);
        // The button is hidden without a help page, so the click handler can rely on having one.
        _helpBookButton.Object.Active = help is not null;
        _helpBookButton.OnClick.Add(() =>
        {
            // The dialog hides while the help is open and returns through the callback.
            Object.Active = false;
            HelpContentExec.Create(_ => Object.Active = true, help!);
        });
        opening = StartTask(OnStartContent());
    }

    // The dialog cannot be closed until it shows the content of the chest.
    protected override void OnClick()
    {
        if (opening is { IsDone: true })
            base.OnClick();
    }

    IEnumerator OnStartContent()
    {
        SiegeFortDetailInfo? fort = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.FortInfoDetailStart(found => fort = found));
        // Capped at the highest rank: if that were 5, a count of 7 would give 5. A missing fort
        // gives 0.
        var rank = Math.Min(fort?.continiou_deffence_count ?? 0, SiegeFortsElement.DEFENSE_RANK_MAX);
        // The order matters. A missing fort also has rank 0, so null is tested first to report an
        // error and not an empty chest. The rank comes before exist_item, so a fort never defended
        // does not count as already emptied.
        var status = fort switch
        {
            null => ItemGetStatus.Error,
            _ when rank < 1 => ItemGetStatus.Non,
            { exist_item: false } => ItemGetStatus.Acquired,
            _ => ItemGetStatus.ItemGet,
        };
        // Stays empty when nothing is claimed, so the quest update and the sound below are
        // skipped.
        var items = Array.Empty<MinimumItemInfo>();
        if (status == ItemGetStatus.ItemGet)
        {
            var result = GAMEAPIRESULT_FAIL;
            yield return CommonUtilBase.WhileConnecting(Take(toGarage: false));
            // A full or overweight bag leads to a second attempt with the garage. Other failures
            // are not retried.
            if (result is GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER)
            {
                status = ItemGetStatus.BagOver;
                yield return CommonUtilBase.WhileConnecting(Take(toGarage: true));
            }
            // Judges the latest attempt, since Take overwrites result. Overflow and then OK stays
            // BagOver; overflow and then a failure becomes ItemOver; any other failure at the
            // first attempt becomes Error.
            if (result != GAMEAPIRESULT_OK)
                status = status == ItemGetStatus.BagOver ? ItemGetStatus.ItemOver : ItemGetStatus.Error;

            TaskHandle Take(bool toGarage) => CommonApi.FortGainItemStart((answer, got) => (result, items) = (answer, got), toGarage);
        }
        // Counts the received items towards quests that ask for collecting them.
        foreach (var item in items)
            GameSystem.inst.questData.UpdateCollectDiff(item.item_no, item.item_amount);
        if (items.Length > 0)
            UISoundManager.PlaySound(UISoundManager.SoundType.LoginBonus);
        titleText.Value = TitleOf(rank);
        messageText.Value = CreateMessage(status, items);
    }

    // The highest rank of a chest has a title of its own.
    static string TitleOf(int rank) => GetStringTable(OccupiedTowerItemBoxUI1, rank < SiegeFortsElement.DEFENSE_RANK_MAX ? $"{rank}" : GetStringTable(OccupiedTowerItemBoxUI6));

    /// <summary>
    /// ItemOver and Error share their first line, and ItemOver adds a red one. The last case serves
    /// Non.
    /// </summary>
    static string CreateMessage(ItemGetStatus status, MinimumItemInfo[] items) => status switch
    {
        ItemGetStatus.ItemGet => ListOf(items),
        ItemGetStatus.BagOver => $"{ListOf(items)}\n\n{Red(OccupiedTowerItemBoxUI4)}",
        ItemGetStatus.ItemOver => $"{GetStringTable(OccupiedTowerItemBoxUI7)}\n{Red(OccupiedTowerItemBoxUI8)}",
        ItemGetStatus.Acquired => GetStringTable(OccupiedTowerItemBoxUI5),
        ItemGetStatus.Error => GetStringTable(OccupiedTowerItemBoxUI7),
        _ => FortChestIsEmpty,
    };

    /// <summary>
    /// One line for each item, ending for example in "x3". An item without an entry in the table
    /// gets an empty name.
    /// </summary>
    static string ListOf(MinimumItemInfo[] items) => string.Join('\n', items.Select(item =>
        $"{GetStringTable(OccupiedTowerItemBoxUI3, GlobalResources.instance.itemData.Find(item.item_no)?.fullName ?? "")} x{item.item_amount}"));

    static string Red(TableData text) => $"<color=#ff0000>{GetStringTable(text)}</color>";
}
