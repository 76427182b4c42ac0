using static ServerApiResult;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Categories of achievements and quests that the player has marked as favourites.</summary>
    public List<int> FavoriteCategories = [];
}

/// <summary>Saves the categories that players mark as favourites.</summary>
public sealed class DeedFavorites : Feature
{
    public DeedFavorites(Server server) : base(server)
    {
        OnPlayer<AchievCategoryFavoriteListRequest>((player, _) => player.Session.Send(new AchievCategoryFavoriteListResponsePacket
        {
            achieve_category_favorite_infoS = [.. player.Character.FavoriteCategories.Select(no =>
                new AchievCategoryFavoriteListResponsePacket.AchieveCategoryFavoriteInfo { achieveCategoryNo = no })],
        }));
        OnPlayer<AchievCategoryFavoriteRegistRequest>((player, request) =>
            Answer<AchievCategoryFavoriteRegistResponsePacket>(player, Mark(player.Character, request.achieveCategoryNo)));
        OnPlayer<AchievCategoryFavoriteRegistCacncelRequest>((player, request) =>
        {
            if (player.Character.FavoriteCategories.Remove(request.achieveCategoryNo))
                server.Characters.Save(player.Character);
            Answer<AchievCategoryFavoriteRegistCancelResponsePacket>(player, GAMEAPIRESULT_OK);
        });
    }

    ServerApiResult Mark(Character character, int category)
    {
        var marked = character.FavoriteCategories;
        if (marked.Contains(category))
            return GAMEAPIRESULT_OK;
        if (category < 1 || !IsOfDeeds(category) && Server.Tables.questData.Find(category)?.categoryNo != category)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // The limit applies to achievements and quests separately, because they are in separate windows.
        if (marked.Count(no => IsOfDeeds(no) == IsOfDeeds(category)) >= Server.Tables.constData.achieveFavoriteMax)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        marked.Add(category);
        Server.Characters.Save(character);
        return GAMEAPIRESULT_OK;
    }

    bool IsOfDeeds(int category) => Server.Tables.achievementData.Find(deed => deed.categoryNo == category) is not null;
}
