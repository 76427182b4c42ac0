/*
 * Draws the list of land and runs what follows a click on a plot. ShowLand builds one row for each
 * place, and each row starts OnFarmBar through Run. OnFarmBar then chooses by the place's state
 * between Extend for closed land, Rent for free land and Enter for land in use. The steps share
 * param, which holds the loaded places and the one that is being handled.
 */
using System.Collections;
using GuildRoom;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// Land that the guild rents, including its farms.
public sealed partial class GuildRoomController
{
    void ShowLand()
    {
        farmBars.Clear();
        foreach (var place in param.facilityInfos)
        {
            // Null means that the plot has no facility to show, either because it is closed or
            // because no rent is running. An open plot with no time left therefore appears as free
            // land, unless it is permanent.
            var row = place.is_open && (place.rest_time > TimeSpan.Zero || place.is_permanent_open) ? place.facility.facility_element : null;
            var (title, left) = row is not null ? (row.name, row.is_permanent_open ? "" : CommonApi.GetRestTimeText(place.rest_time, is_date_indication: true))
                : place.is_open ? (GetStringTable(GuildRoomUI5), GetStringTable(GuildRoomUI63))
                : (GetStringTable(GuildRoomUI6), GetStringTable(GuildRoomCreateUI8, $"{param.GetFacilityFrameOpenGP(place.frame_index):#,0}"));
            var picture = row is not null ? GuildRoomFarmBar.GetPicture(row) : Sprites.Get("kit", place.is_open ? GuildRoomFarmBar.freeLand : GuildRoomFarmBar.farLand);
            // Free and closed plots have level 0, as do facilities without a matching level. The
            // title is passed on because Enter names it in its question.
            farmBars.Next().ShowLand(title, left, picture, row?.GetLevelUpTableInExp(place.facility.exp).level ?? 0, () => Run(OnFarmBar(place, title)));
        }
    }

    IEnumerator OnFarmBar(FacilityRentalInfo place, string title)
    {
        // Holds the chosen place while the steps below run. It is cleared even if the player
        // declines, since a yield break in Extend or Enter ends only that inner coroutine.
        param.selectFacility = place;
        if (!place.is_open)
            yield return Extend(place);
        else
            yield return place.is_empty && !place.is_permanent_open ? Rent() : Enter(place, title);
        param.selectFacility = null;
    }

    IEnumerator Extend(FacilityRentalInfo place)
    {
        var isMeant = false;
        // Starts as a failure, so a request without an answer ends in the general failure text.
        var result = GAMEAPIRESULT_FAIL;
        // The empty strings become blank lines, as Ask joins its lines with line breaks.
        yield return Ask(yes => isMeant = yes, GuildRoomUI23, GetStringTable(GuildRoomUI21), "", PriceLine(param.GetFacilityFrameOpenGP(place.frame_index)),
            "", GetStringTable(GuildRoomUI22));
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(param.FacilityFrameOpenStart(answer => result = answer, place.frame_index));
        yield return result switch
        {
            GAMEAPIRESULT_OK => OkDialog.Tell(GuildRoomUI128, GuildRoomUI129),
            GAMEAPIRESULT_TOO_LOW_AMOUNT => OkDialog.Tell(GuildRoomUI130, GuildTooFewPoints),
            _ => OkDialog.Tell(GuildRoomUI130, GuildRoomUI131),
        };
        yield return Refresh();
    }

    IEnumerator Rent()
    {
        Facility[] offers = [];
        yield return CommonUtilBase.WhileConnecting(param.GetCanRentalFacilityStart(found => offers = found));
        yield return Until.Gone(GuildRoomFarmRentalController.Create(param, offers, frameWindowNavigation));
    }

    IEnumerator Enter(FacilityRentalInfo place, string title)
    {
        var isLonger = false;
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        // Only players with authority are asked to extend, and only if the rent is limited and has
        // no more than a day left. Declining leads on to the question about entering.
        if (param.isAuthority && place is { is_permanent_open: false, is_rest_time_more_one_day: false })
            yield return YesNoDialog.Create(yes => isLonger = yes, GetStringTable(GuildRoomUI10), GetStringTable(GuildRoomUI11),
                GetStringTable(GuildRoomUI12), GetStringTable(GuildRoomUI13));
        if (isLonger)
        {
            yield return Until.Gone(GuildRoomFarmRentalController.Create(param, [place.facility], frameWindowNavigation));
            // Reloads the places, so the check below looks for the same frame_index in the new
            // list and does not rely on the older place object.
            yield return Refresh();
            // Stops if the rent has ended in the meantime and the player has not extended it.
            if (!param.facilityInfos.Any(other => other.frame_index == place.frame_index && !other.is_empty))
                yield break;
        }
        yield return Ask(yes => isMeant = yes, GuildRoomUI14, GetStringTable(GuildRoomUI9, title));
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(param.GoFacilityStart(answer => result = answer));
        if (result == GAMEAPIRESULT_OK)
        {
            // Keeps this coroutine alive during the journey, so that Run starts no other action in
            // the meantime.
            yield return new RealSeconds(GameConstants.TravelPatience);
            yield break;
        }
        yield return OkDialog.Tell(GuildRoomUI14, GuildRoomUI18);
        // Entering may have failed because the rent has run out, so the page is refreshed.
        yield return Refresh();
    }
}
