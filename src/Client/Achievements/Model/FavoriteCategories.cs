using System.Collections;
using static StringTable.TableData;

/// <summary>Marks categories of quests and achievements as favourites.</summary>
public static class FavoriteCategories
{
    /// <summary>
    /// Loads the favourite categories. The server sends those of quests and achievements together, so `isOwn` selects the ones that are
    /// needed.
    /// </summary>
    public static TaskHandle Fetch(List<int> marked, Predicate<int> isOwn) => CommonApi.AchievCategoryFavoriteList(reply =>
        marked.AddRange(reply.achieve_category_favorite_infoS!.Select(info => info.achieveCategoryNo).Where(no => isOwn(no))));

    /// <summary>Marks a category as favourite on the server, or removes the mark. The callback receives true if that worked.</summary>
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

    /// <summary>Adds or removes the favourite mark after the player has clicked its star, and shows a message about the result.</summary>
    /// <param name="dest">Called if the mark was changed.</param>
    /// <param name="isFavorite">Whether the category is currently a favourite.</param>
    /// <param name="count">Number of favourite categories.</param>
    /// <param name="isSure">Whether to remove a mark without confirmation.</param>
    /// <param name="change">Adds or removes the mark.</param>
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
