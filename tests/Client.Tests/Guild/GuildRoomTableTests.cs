/// <summary>
/// Checks lookups in the guild room tables: the farm level reached with some experience, and the
/// recipes and guild points possible at a level. Each test fills the global table it queries.
/// </summary>
public class GuildRoomTableTests : GameTest
{
    /// <summary>
    /// A level begins exactly at its experience: 99 is level 1, 100 is level 2. Beyond the last
    /// row, level 3 remains.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(99, 1)]
    [InlineData(100, 2)]
    [InlineData(1000, 3)]
    public void GuildFarmExperienceDeterminesItsLevel(int exp, int level)
    {
        GlobalResources.instance.guildRoomFarmLevelUpData.Fill(new GuildRoomFarmLevelUpElement { id = 5, level = 1 },
            new GuildRoomFarmLevelUpElement { id = 5, level = 2, exp = 100 }, new GuildRoomFarmLevelUpElement { id = 5, level = 3, exp = 300 });
        Assert.Equal(level, GlobalResources.instance.guildRoomFarmLevelUpData.FindInExp(5, exp).level);
        // An unknown id gives an element with level 0, not null.
        Assert.Equal(0, GlobalResources.instance.guildRoomFarmLevelUpData.FindInExp(6, exp).level);
    }

    [Fact]
    public void GuildPointInputRangeFollowsRecipesAvailableAtLevel()
    {
        GlobalResources.instance.guildRoomHouseRecipeData.Fill(new GuildRoomHouseRecipeElement { id = 1, category = 2, need_level = 2, gp_min = 10, gp_max = 50 },
            new GuildRoomHouseRecipeElement { id = 2, category = 2, need_level = 3, gp_min = 40, gp_max = 90 });
        // The range spans the available recipes, from 10 of the first to 90 of the second.
        Assert.True(GlobalResources.instance.guildRoomHouseRecipeData.GetGPRange(2, 3, out var least, out var most));
        Assert.Equal((10, 90), (least, most));
        Assert.False(GlobalResources.instance.guildRoomHouseRecipeData.GetGPRange(2, 1, out least, out most));
        Assert.Equal((0, 0), (least, most));
        // 45 lies in both ranges, 10 to 50 and 40 to 90.
        Assert.Equal([1, 2], GlobalResources.instance.guildRoomHouseRecipeData.GetMadePossibleList(2, 45).Select(recipe => recipe.id));
    }
}
