using System.Collections;

namespace GELM.Achievement;

// Categories of achievements that the player has marked as favourites.
public partial class AchieveData
{
    public List<int>? favoriteCategoryNos { get; private set; }

    public int favoriteCategoryCount => favoriteCategoryNos?.Count ?? 0;

    public IEnumerator FavoriteCategoryNos(Action<List<int>>? dest = null, bool isForce = false)
    {
        if (isForce || favoriteCategoryNos is null)
        {
            favoriteCategoryNos = [];
            var marked = favoriteCategoryNos;
            if (GlobalResources.instance.constData.enableAchieveFavorite)
                yield return FavoriteCategories.Fetch(marked, no => GlobalResources.instance.achievementData.Find(deed => deed.categoryNo == no) is not null);
        }
        dest?.Invoke(favoriteCategoryNos);
    }

    public IEnumerator AddFavoriteCategoryNos(Action<bool> dest, int categoryNo) => Mark(dest, categoryNo, isFavorite: true);
    public IEnumerator RemoveFavoriteCategoryNos(Action<bool> dest, int categoryNo) => Mark(dest, categoryNo, isFavorite: false);

    IEnumerator Mark(Action<bool> dest, int categoryNo, bool isFavorite) => FavoriteCategories.Mark(isDone =>
    {
        foreach (var info in achieveInfoList?.Where(info => isDone && info.element.categoryNo == categoryNo) ?? [])
            info.isFavorite = isFavorite;
        dest(isDone);
    }, favoriteCategoryNos ??= [], categoryNo, isFavorite);
}
