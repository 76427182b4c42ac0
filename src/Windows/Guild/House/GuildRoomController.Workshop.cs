/*
 * Shows the workbenches and handles their orders. ShowWorkshop builds the rows and starts Count,
 * which updates their times each second. A click on a busy bench goes to OnCreatingBar, which
 * fetches the finished piece or offers to shorten the work, then refreshes the page. The row for a
 * free bench leads to Make, and the extension button to ExtendWorkshop. Clicks pass through Run,
 * while the countdown runs beside them.
 */
using System.Collections;
using GuildRoom;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// The workshop of the hall: ordering furniture, speeding up the work, and fetching finished pieces.
public sealed partial class GuildRoomController
{
    /// <summary>
    /// The running countdown. It is replaced whenever the rows are rebuilt, because Count keeps
    /// hold of the bars it was given.
    /// </summary>
    TaskHandle? countdown;

    void ShowWorkshop()
    {
        var busy = param.situations.Where(bench => bench is { is_open: true, recipe_id: > 0 }).ToArray();
        // Shows busy benches against open ones: 2 busy benches among 3 open and 1 closed give 2
        // and 3.
        contentView.creatingCountText.Value = GetStringTable(MyRoomUI20, busy.Length, param.situations.Count(bench => bench.is_open));
        contentView.emptyText.Object.Active = busy.Length == 0;
        contentView.frameExtensionButton.Object.Active = param.situations.Any(bench => !bench.is_open);
        creatingBars.Clear();
        var rows = new List<(GuildRoomFarmBar bar, DateTime end, TimeSpan whole)>();
        foreach (var bench in busy)
        {
            // A bench with an unknown recipe gets no row, but still counts as busy in the text
            // above.
            if (GlobalResources.instance.guildRoomHouseRecipeData.Find(bench.recipe_id) is not { } recipe)
                continue;
            var bar = creatingBars.Next();
            bar.ShowBench(GlobalResources.instance.furnitureData.Find(recipe.create_furniture_id), () => Run(OnCreatingBar(bench, recipe)));
            rows.Add((bar, bench.finish_time, TimeSpan.FromHours(recipe.create_time)));
        }
        // A single row stands for all free benches, since Make picks one of them itself.
        if (param.situations.Any(bench => bench is { is_open: true, recipe_id: 0 }))
            creatingBars.Next().ShowBench(null, () => Run(Make()));
        RestartTask(ref countdown, Count(rows));
    }

    static IEnumerator Count(List<(GuildRoomFarmBar bar, DateTime end, TimeSpan whole)> rows)
    {
        while (rows.Count > 0)
        {
            foreach (var (bar, end, whole) in rows)
            {
                // The remaining time is rounded up to whole minutes.
                var left = end - Clock.LocalTime.UtcDateTime + TimeSpan.FromMinutes(1);
                // With the added minute, 60 seconds or less means that the finish time has been
                // reached. With 30 seconds to go, left is 90 seconds and the text gets 0 hours and
                // 1 minute. The progress takes the minute off again: 1 hour left of 4 gives 1 -
                // 0.25 = 0.75.
                if (left.TotalSeconds <= 60)
                    bar.ShowTime($"<color=#12625D><b>{GetStringTable(MyRoomUI36)}</b></color>", 1, GetStringTable(MyRoomUI133));
                else
                    bar.ShowTime(GetStringTable(MyRoomUI22, (int)left.TotalHours, left.Minutes),
                        1 - (left - TimeSpan.FromMinutes(1)) / whole,
                        GetStringTable(GuildRoomUI140));
            }
            yield return new RealSeconds(1);
        }
    }

    static string NameOf(GuildRoomHouseRecipeElement recipe) => GlobalResources.instance.furnitureData.Find(recipe.create_furniture_id)?.name ?? "";

    IEnumerator OnCreatingBar(ProductionSituation bench, GuildRoomHouseRecipeElement recipe)
    {
        // Compares with the clock at the time of the click, not with what the row showed when it
        // was built.
        yield return bench.finish_time <= Clock.LocalTime.UtcDateTime ? Fetch(bench, recipe) : TimeShorteningTask(bench);
        yield return Refresh();
    }

    // The server sends no answer to this request. If it has succeeded, the workbench is free afterwards.
    IEnumerator Fetch(ProductionSituation bench, GuildRoomHouseRecipeElement recipe)
    {
        // Placed pieces take up room as well as stored ones: with a maximum of 50, 40 stored and
        // 10 placed leave no space for another.
        if (param.garageFurnitures.Length + param.placedFurnitures.Length >= param.garageFurnitureMax)
        {
            yield return OkDialog.Tell(GuildRoomUI252, GuildRoomUI253);
            yield break;
        }
        CommonApi.GuildRoomTakeFurniture(bench.frame_index);
        yield return CommonUtilBase.WhileConnecting(param.UpdateProductionSituation());
        // Reads the list that was loaded just above. The piece counts as fetched if no entry for
        // this bench still has a recipe.
        var isFetched = !param.situations.Any(other => other.frame_index == bench.frame_index && other.recipe_id > 0);
        yield return isFetched ? OkDialog.Tell(MyRoomUI37, MyRoomUI38, NameOf(recipe)) : OkDialog.Tell(MyRoomUI39, MyRoomUI41);
    }

    IEnumerator TimeShorteningTask(ProductionSituation bench)
    {
        var itemNo = GlobalResources.instance.constData.guildRoomHouseShorteningItem;
        return MyRoomTimeShorteningDialog.Use(Use, GlobalResources.instance.itemData.Find(itemNo), bench.finish_time,
            param.PilesOf(itemNo).Sum(pile => pile.itemCount));

        IEnumerator Use(int count, Action<ServerApiResult> dest)
        {
            // The player may have bought some of the items a moment ago, so the bag is loaded again.
            yield return param.UpdateBagItems();
            // The piles are looked up only after the reload, so that the new items are among them.
            yield return PieceByPiece.Use(dest, param.PilesOf(itemNo), count, (piece, answer) => CommonApi.GuildRoomHouseTimeItem(answer, bench.frame_index, piece));
        }
    }

    IEnumerator ExtendWorkshop()
    {
        // Offers the first closed bench in the list, and does nothing if all are open.
        if (param.situations.FirstOrDefault(bench => !bench.is_open) is not { } next)
            yield break;
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return Ask(yes => isMeant = yes, GuildRoomUI72, GetStringTable(GuildRoomUI70), "", PriceLine(param.GetCreateFrameOpenGP(next.frame_index)),
            "", GetStringTable(GuildRoomUI71));
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(param.CreateFrameOpenStart(answer => result = answer, next.frame_index));
        yield return result switch
        {
            GAMEAPIRESULT_OK => OkDialog.Tell(GuildRoomUI174, GuildRoomUI175),
            GAMEAPIRESULT_TOO_LOW_AMOUNT => OkDialog.Tell(GuildRoomUI176, GuildTooFewPoints),
            _ => OkDialog.Tell(GuildRoomUI176, GuildRoomUI177),
        };
        yield return Refresh();
    }

    /// <summary>
    /// Formats a price beside the guild's points, marked by whether they cover it; an equal amount
    /// is enough. The land part uses it too.
    /// </summary>
    string PriceLine(int price) => GetStringTable(GuildRoomCreateUI6, $"{price:#,0}", NeedText.Mark($"{param.gp:#,0}", param.gp >= price));

    IEnumerator Make()
    {
        if (!param.isAuthority)
        {
            yield return OkDialog.Tell(GuildRoomUI40, GuildRoomUI58);
            yield break;
        }
        // The page may be older than other members' orders, so the benches are loaded again before
        // free ones are picked.
        yield return CommonUtilBase.WhileConnecting(param.UpdateProductionSituation());
        ProductionSituation[] free = [.. param.situations.Where(bench => bench is { is_open: true, recipe_id: 0 })];
        if (free.Length == 0)
        {
            yield return OkDialog.Tell(GuildRoomUI40, GuildRoomUI60);
            yield break;
        }
        // Reserves a free workbench. Other members may have reserved some of them while they choose a recipe.
        var isKept = false;
        // Asks for one bench after another and stops at the first success. If the first of three
        // is refused and the second granted, the third is never requested.
        for (var i = 0; i < free.Length && !isKept; i++)
            yield return CommonUtilBase.WhileConnecting(param.SelectSituationLockStart(answer => isKept = answer, free[i]));
        if (!isKept)
        {
            yield return OkDialog.Tell(GuildRoomUI40, GuildRoomUI59);
            yield break;
        }
        yield return Until.Gone(GuildRoomRecipeSelectController.Create(param, frameWindowNavigation));
    }
}
