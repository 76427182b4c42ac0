using System.Collections;

namespace GELM.Quest;

// The categories that the player has marked.
public sealed partial class QuestData
{
    List<int>? _favoriteCategoryNos;

    public int favoriteCategoryCount => _favoriteCategoryNos?.Count ?? 0;

    /// <summary>Starts without marks; they are not fetched.</summary>
    public IEnumerator FavoriteCategoryNos(Action<List<int>>? dest = null, bool isForce = false)
    {
        if (isForce || _favoriteCategoryNos is null)
            _favoriteCategoryNos = [];
        if (GlobalResources.instance.constData.enableAchieveFavorite)
            yield return null;
        dest?.Invoke(_favoriteCategoryNos);
    }

    public IEnumerator AddFavoriteCategoryNos(Action<bool>? dest, int categoryNo) => Mark(dest, categoryNo, true,
        done => CommonApi.AchievCategoryFavoriteRegist(reply => done(reply.result), categoryNo));

    public IEnumerator RemoveFavoriteCategoryNos(Action<bool>? dest, int categoryNo) => Mark(dest, categoryNo, false,
        done => CommonApi.AchievCategoryFavoriteRegistCancel(reply => done(reply.result), categoryNo));

    IEnumerator Mark(Action<bool>? dest, int categoryNo, bool isFavorite, Func<Action<ServerApiResult>, TaskHandle> ask)
    {
        var marked = _favoriteCategoryNos ??= [];
        var isDone = marked.Contains(categoryNo) == isFavorite;
        if (!isDone)
        {
            yield return ask(result => isDone = result == ServerApiResult.GAMEAPIRESULT_OK);
            if (isDone)
            {
                marked.Remove(categoryNo);
                if (isFavorite)
                    marked.Add(categoryNo);
                foreach (var quest in questInfoList.Where(quest => quest.element.categoryNo == categoryNo))
                    quest.isFavorite = isFavorite;
            }
        }
        dest?.Invoke(isDone);
    }
}
