/*
 * Lets the player pick a piece of land and a number of days, and rents it at the site chosen in
 * GuildRoomDataManager. OnStartContent builds a bar for each land and chooses the first.
 * OnClickBar then loads the limits and daily price of a land, and ChooseDays brings the days into
 * range and refreshes price and button. OnClickOkButton asks for confirmation, sends the request
 * and tells the result. The caller must have set selectFacility before the player confirms.
 */
using System.Collections;
using GuildRoom;
using static DialogBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window for renting land for some days. Only master and deputies can rent; other members may look.</summary>
public sealed class GuildRoomFarmRentalController : FrameWindowController
{
    readonly List<GuildRoomFarmBar> barInstanceList = [];
    GuildRoomDataManager param = null!;
    GuildRoomFarmRentalContentView contentView = null!;
    Facility[] facilities = [];
    Facility chosen;
    int dayMin, dayMax, dayCurrent, gpPerDay;

    public override string frameTitle => GetStringTable(GuildRoomUI20);

    /// <summary>
    /// Widened before multiplying, since 30 days at 100,000,000 points make 3,000,000,000, more
    /// than an int can hold.
    /// </summary>
    long Cost => (long)dayCurrent * gpPerDay;

    public static GuildRoomFarmRentalController Create(GuildRoomDataManager param, Facility[] facilities, FrameWindowNavigation? navigation = null)
    {
        var window = Create<GuildRoomFarmRentalController>(navigation);
        window.param = param;
        // Land without a row in the table is left out here, because the bars and OnClickBar use
        // facility_element without checking it.
        window.facilities = [.. facilities.Where(facility => facility.facility_element is not null)];
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        AddCategory(0, "", GuildRoomFarmRentalContentView.templatePath);
        SelectCategoryById(0);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (GuildRoomFarmRentalContentView)info.contentView!;
        contentView.dayTitleLabel.Value = GetStringTable(GuildRoomUI15);
        contentView.gpTitleLabel.Value = GetStringTable(GuildRoomUI47);
        contentView.okButtonLabel.Value = GetStringTable(GuildRoomUI17);
        contentView.upButton.OnClick.Add(() => ChooseDays(dayCurrent + 1));
        contentView.downButton.OnClick.Add(() => ChooseDays(dayCurrent - 1));
        contentView.okButton.Interactable = false;
        contentView.okButton.OnClick.Add(() =>
        {
            // Ignores further presses while an order or its dialogs are still open.
            if (!taskBlockGroup.isBlocking)
                StartTask(OnClickOkButton());
        });
        // When the guild's points change, choosing the same days again updates the price text and
        // the button.
        Follow(GuildDataController.onPointsChanged, points =>
        {
            param.gp = points;
            ChooseDays(dayCurrent);
        });
        foreach (var facility in facilities)
        {
            var bar = GuildRoomFarmBar.CreateLand(contentView.facilityScrollRect);
            bar.ShowLand(facility.facility_element!.name, GetStringTable(GuildRoomUI64, facility.facility_element.cost),
                GuildRoomFarmBar.GetPicture(facility.facility_element), facility.facility_element.GetLevelUpTableInExp(facility.exp).level,
                () => OnClickBar(bar, facility));
            bar.button.GetOrAddComponent<PressedByFocus>().next = contentView.okButton;
            barInstanceList.Add(bar);
        }
        if (facilities.Length > 0)
            OnClickBar(barInstanceList[0], facilities[0]);
    }

    void OnClickBar(GuildRoomFarmBar bar, Facility facility)
    {
        chosen = facility;
        foreach (var other in barInstanceList)
            SelectBar.Select(other, other == bar);
        var row = facility.facility_element!;
        contentView.ShowLand(row, facility.exp);
        // Limits and price must be set before ChooseDays, which reads them. The days carry over
        // from the previous land where possible: 7 days become 5 on land that allows 1 to 5. At
        // first dayCurrent is 0, which becomes the minimum.
        dayMin = row.min_rental_day;
        dayMax = row.max_rental_day;
        gpPerDay = row.cost;
        var hasChoice = dayMin < dayMax;
        contentView.upButton.Interactable = hasChoice;
        contentView.downButton.Interactable = hasChoice;
        ChooseDays(dayCurrent);
    }

    void ChooseDays(int days)
    {
        // Math.Clamp throws if its lower bound exceeds the upper one, hence the inner Max: limits
        // of 3 and 0 give 3 days.
        dayCurrent = Math.Clamp(days, dayMin, Math.Max(dayMin, dayMax));
        contentView.dayValueLabel.Value = GetStringTable(GuildRoomUI16, dayCurrent);
        contentView.gpValueLabel.Value = NeedText.Count(param.gp, Cost);
        contentView.okButton.Interactable = param.gp >= Cost;
    }

    IEnumerator OnClickOkButton()
    {
        using (taskBlockGroup.Block())
        {
            // Copied so that the request, sent after several waits, uses the same land and days
            // that the dialog named.
            var facility = chosen;
            var name = chosen.facility_element!.name;
            var days = dayCurrent;
            var isMeant = false;
            // Starts as a failure, so that only an actual answer from the server can report
            // success.
            var result = GAMEAPIRESULT_FAIL;
            if (!param.isAuthority)
                yield return OkDialog.Tell(GuildRoomUI126, GuildRoomUI274);
            else
            {
                yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(GuildRoomUI132), GetStringTable(GuildRoomUI133, name, days), BackgroundType.Tint);
                // Declining leaves the window open for another choice. The other paths, including
                // a failed request, go on to Close.
                if (!isMeant)
                    yield break;
                yield return CommonUtilBase.WhileConnecting(param.RentalFacilityStart(answer => result = answer, facility, days));
                yield return result == GAMEAPIRESULT_OK ? OkDialog.Tell(GuildRoomUI124, GuildRoomUI125, name) : OkDialog.Tell(GuildRoomUI126, GuildRoomUI127, name);
            }
        }
        Close();
    }
}
