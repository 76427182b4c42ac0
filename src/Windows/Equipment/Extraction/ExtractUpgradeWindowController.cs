/*
 * Runs the removal of improvements for windows that derive from it and provide a question, a data
 * controller and a list of steps. Load fetches the player's items, GetTargets lists the suitable
 * ones, and Improve asks once and then sends one request per improvement the item has. The
 * outcomes are gathered and told together in a single dialog. A block on taskBlockGroup keeps a
 * second run from starting while one is under way, and the data controller is disposed with the
 * window.
 */
using System.Collections;
using Equip;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.EquipExtractAttribute;

/// <summary>Takes all improvements off an item, one kind after the other, and tells the result of each.</summary>
public abstract class ExtractUpgradeWindowController : GrowthTargetSelectController
{
    const string Key = "Extract";

    bool isEndClose;

    protected override StringTable.TableData commandText => ExtractElementUI2;

    protected override InventoryType[] inventories => dataController.InventoryTypes;

    protected abstract ExtractUpgradeDataController dataController { get; }

    protected abstract StringTable.TableData question { get; }

    /// <summary>
    /// Steps run in array order, and those whose IsThere is false for the item are skipped.
    /// </summary>
    protected abstract Step[] steps { get; }

    /// <param name="IsThere">Whether an item has this kind of improvement.</param>
    /// <param name="Send">Asks the server to take the improvement off.</param>
    /// <param name="Success">Text after success.</param>
    /// <param name="Failure">Text after a failure.</param>
    protected sealed record Step(
        Predicate<Bag> IsThere, Func<Action<ServerApiResult>, long, TaskHandle> Send,
        StringTable.TableData Success, StringTable.TableData Failure);

    protected static T Create<T>(bool isEndClose) where T : ExtractUpgradeWindowController, new()
    {
        var window = Create<T>(navi: null);
        window.isEndClose = isEndClose;
        return window;
    }

    protected override IEnumerator Load(Action<ConsumableEquipChecker> checker)
    {
        // The checker is handed over before the items are fetched, so the receiver has it while
        // Initialize is still running.
        checker(dataController.EquipChecker);
        yield return dataController.Initialize();
    }

    protected override List<Bag> GetTargets(InventoryType type) => dataController.GetTargetItemList(type);

    protected override IEnumerator Improve(Action<bool> result, Bag item)
    {
        if (taskBlockGroup.CheckBlock(Key))
            yield break;
        using (taskBlockGroup.Block(Key))
        {
            var isMeant = false;
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(question), BackgroundType.Tint);
            if (!isMeant)
                yield break;
            var successes = new List<StringTable.TableData>();
            var failures = new List<StringTable.TableData>();
            // Holds the code of the last step that failed, so at most one reason is added below
            // the failure texts, however many steps fail.
            var lastFailure = GAMEAPIRESULT_OK;
            yield return CommonUtilBase.WhileConnecting(TakeAll());
            if (NoRoomText.Of(lastFailure) is { } reason)
                failures.Add(reason);
            yield return OkDialog.Create(null, "",
                string.Join('\n', successes.Concat(failures).Prepend(ExtraceUpgradeUI1).Select(StringTable.GetStringTable)), BackgroundType.TintButton);
            // One success is enough for true. If arousal comes off but limit over fails, the
            // dialog shows both lines and the result is still true.
            result(successes.Count > 0);

            IEnumerator TakeAll()
            {
                foreach (var step in steps.Where(step => step.IsThere(item)))
                {
                    // Set anew for each step; otherwise a step without an answer would inherit the
                    // success of the one before it.
                    var code = GAMEAPIRESULT_FAIL;
                    yield return step.Send(answer => code = answer, item.itemUniqueNo);
                    if (code == GAMEAPIRESULT_OK)
                    {
                        successes.Add(step.Success);
                        continue;
                    }
                    // A failure does not end the loop: the remaining improvements are still tried.
                    failures.Add(step.Failure);
                    lastFailure = code;
                }
                // Refreshes once after the last step, still inside WhileConnecting, and only if
                // the server changed something.
                if (successes.Count > 0)
                    yield return dataController.RefreshAfterSuccess(item);
            }
        }
        // Follows failures as well as successes; a declined question has already left the method.
        if (isEndClose)
            Close();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        dataController.Dispose();
    }
}
