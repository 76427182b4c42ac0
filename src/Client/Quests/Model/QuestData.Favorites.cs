using System.Collections;

namespace GELM.Quest;

// Categories of quests that the player has marked as favourites.
public sealed partial class QuestData
{
    List<int>? _favoriteCategoryNos;

    public int favoriteCategoryCount => _favoriteCategoryNos?.Count ?? 0;

    public IEnumerator FavoriteCategoryNos(Action<List<int>>? dest = null, bool isForce = false)
    {
        if (isForce || _favoriteCategoryNos is null)
        {
            _favoriteCategoryNos = [];
            var marked = _favoriteCategoryNos;
            if (GlobalResources.instance.constData.enableAchieveFavorite)
                yield return FavoriteCategories.Fetch(marked, no => GlobalResources.instance.questData.Find(no)?.categoryNo == no);
        }
        dest?.Invoke(_favoriteCategoryNos);
    }

    public IEnumerator AddFavoriteCategoryNos(Action<bool>? dest, int categoryNo) => Mark(dest, categoryNo, isFavorite: true);
    public IEnumerator RemoveFavoriteCategoryNos(Action<bool>? dest, int categoryNo) => Mark(dest, categoryNo, isFavorite: false);

    IEnumerator Mark(Action<bool>? dest, int categoryNo, bool isFavorite) => FavoriteCategories.Mark(isDone =>
    {
        foreach (var quest in questInfoList.Where(quest => isDone && quest.element.categoryNo == categoryNo))
            quest.isFavorite = isFavorite;
        dest?.Invoke(isDone);
    }, _favoriteCategoryNos ??= [], categoryNo, isFavorite);
}
