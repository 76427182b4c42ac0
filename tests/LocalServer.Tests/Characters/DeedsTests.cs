namespace LocalServer;

public sealed class DeedsTests : IDisposable
{
    const int Puffcap = 5, FourPuffsLess = 3, Cap = 3010011;

    readonly RunningServer running = new(isGame: true);

    public void Dispose() => running.Dispose();

    [Fact]
    public void ADeedIsRewardedOnce()
    {
        using var fighter = new Fighter(running, "Rowan");
        var character = fighter.OnServer.Character;
        for (var i = 0; i < 8; i++)
        {
            Assert.Equal(i >= 4, character.Achievements.Contains(FourPuffsLess));
            Monster? puffcap;
            while ((puffcap = fighter.OnServer.Field.Monsters.FirstOrDefault(monster => monster.Kind.monster_no == Puffcap && monster.IsAlive)) is null)
                fighter.Step();
            Wounds.Strike(fighter.OnServer, puffcap, puffcap.Hp);
        }
        // Puffcaps themselves leave no caps.
        Assert.Single(running.Server.Items.In((int)InventoryType.BAG, character), item => item.No == Cap);
    }

    [Fact]
    public void EveryDeedCanBeDone()
    {
        var tables = running.Server.Tables;
        Assert.Empty(tables.achievementData.FindAll(deed => deed.value[0].Split('|').Select(int.Parse).Any(no => deed.kind switch
        {
            AchieveType.SpecificSubjugate => tables.fieldMonsterData.values.All(home => home.monster_no != no) || int.Parse(deed.value[1]) < 1,
            AchieveType.MapArrival => tables.fieldData.Find(no) is null,
            AchieveType.JobChange => tables.jobData.FindAll(job => job.id == no).Count == 0,
            _ => true,
        })).Select(deed => deed.name));
    }
}
