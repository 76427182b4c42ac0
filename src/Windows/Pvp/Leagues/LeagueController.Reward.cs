/*
 * Fills the reward page once the league status request is done, through a dropdown whose handler
 * shows the rewards of the chosen type for that status.
 */
using System.Collections;
using static LeagueRewardContentView;
using static StringTable;
using static StringTable.TableData;

// The page of what a season brings.
public sealed partial class LeagueController
{
    IEnumerator RewardCategoryTask(LeagueRewardContentView page)
    {
        LeagueStatusGetResponse status = new();
        yield return CommonUtilBase.WhileConnecting(data.GetLeagueStatusResponse(reply => status = reply ?? status, forceUpdate: false));
        if (!page.Exists())
            yield break;
        page.dropdownWrapper.AddOptions<SearchType>([new(SearchType.All, GetStringTable(LeagueRewardUI10))]);
        page.dropdownWrapper.onValueChanged = type => page.Show((SearchType)type, status);
        // Triggers the first display, so the options and the handler must be set before it.
        page.dropdownWrapper.Call(SearchType.All);
    }
}
