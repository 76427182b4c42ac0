using System.Collections;
using static StringTable.TableData;

/// <summary>Marks categories of quests and achievements.</summary>
public static class FavoriteCategories
{
    /// <summary>Fetches the marks that were set before. Those of quests and achievements come together; a window takes its own.</summary>
    public static TaskHandle Fetch(List<int> marked, Predicate<int> isOwn) => CommonApi.AchievCategoryFavoriteList(reply =>
        marked.AddRange(reply.achieve_category_favorite_infoS!.Select(info => info.achieveCategoryNo).Where(no => isOwn(no))));

    /// <summary>Has the server keep a mark or take it away, and tells whether it did.</summary>
    public static IEnumerator Mark(Action<bool> dest, List<int> marked, int categoryNo, bool isFavorite)
    {
        var isDone = marked.Contains(categoryNo) == isFavorite;
        if (!isDone)
        {
            var result = ServerApiResult.GAMEAPIRESULT_FAIL;
            yield return isFavorite
                ? CommonApi.AchievCategoryFavoriteRegist(reply => result = reply.result, categoryNo)
                : CommonApi.AchievCategoryFavoriteRegistCancel(reply => result = reply.result, categoryNo);
            isDone = result == ServerApiResult.GAMEAPIRESULT_OK;
            if (isDone && isFavorite)
                marked.Add(categoryNo);
            else if (isDone)
                marked.Remove(categoryNo);
        }
        dest(isDone);
    }

    /// <summary>Turns a mark round for a player who pressed its star, and says how that went.</summary>
    /// <param name="dest">Called when it worked.</param>
    /// <param name="isFavorite">Whether it is marked now.</param>
    /// <param name="count">How many marks there are.</param>
    /// <param name="isSure">Whether a mark goes without a question.</param>
    /// <param name="change">Sets the mark or takes it away.</param>
    public static IEnumerator Toggle(Action dest, bool isFavorite, int count, bool isSure, Func<Action<bool>, IEnumerator> change)
    {
        var most = GlobalResources.instance.constData.achieveFavoriteMax;
        var isDone = false;
        if (!isFavorite && count >= most)
        {
            yield return OkDialog.Create(null, "", StringTable.GetStringTable(AchievementCategoryUI51, most));
            yield break;
        }
        if (isFavorite && !isSure)
        {
            yield return YesNoDialog.Create(yes => isSure = yes, StringTable.GetStringTable(AchievementCategoryUI47), DialogBase.BackgroundType.Tint);
            if (!isSure)
                yield break;
        }
        yield return change(done => isDone = done);
        InformTextWindow.ShowText(StringTable.GetStringTable(!isDone ? AchievementCategoryUI50 : isFavorite ? AchievementCategoryUI49 : AchievementCategoryUI48));
        if (isDone)
            dest();
    }
}
