namespace LocalServer;

public sealed class WorldCopyTests : TownTest
{
    readonly string folder = Directory.CreateTempSubdirectory("worlds").FullName;

    string World => Server.WorldIn(folder);
    string Copy => Path.Combine(folder, "world.copy.db");

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ADamagedWorldGoesOnAsItWasAtItsLastGoodStart()
    {
        Assert.Null(WorldCopy.Mend(folder));
        Running.Server.Database.CopyTo(World);
        Assert.Null(WorldCopy.Mend(folder));
        WorldCopy.Take(Running.Server, folder);

        var damages = new (string what, Action bring)[]
        {
            ("It is no world", () => File.WriteAllText(World, "This was a world.")),
            ("Nothing is in it", () => File.WriteAllText(World, "")),
            ("It is gone", () => File.Delete(World)),
            ("Nobody is in it", () =>
            {
                File.Delete(World);
                using var database = new Database(World);
                _ = new CharacterStore(database);
            }),
        };
        foreach (var (what, bring) in damages)
        {
            bring();
            Assert.True(WorldCopy.Mend(folder) is not null, what);
            using var again = new Database(World);
            Assert.Equal(1000, new CharacterStore(again).Find("Rowan")!.Money);
        }
        Assert.Equal("This was a world.", File.ReadAllText(Path.Combine(folder, "world.damaged.1.db")));
    }

    [Fact]
    public void NothingIsLostWhereThereIsNoRoomOrNoCopyToGoBackTo()
    {
        WorldCopy.Take(Running.Server, folder);
        File.WriteAllText(World, "This was a world.");

        // A folder in its place is as bad as a full disk.
        Directory.CreateDirectory(World + ".new");
        Assert.ThrowsAny<SystemException>(() => WorldCopy.Mend(folder));
        Assert.Equal("This was a world.", File.ReadAllText(World));
        Directory.Delete(World + ".new");
        Assert.NotNull(WorldCopy.Mend(folder));

        File.WriteAllText(Copy, "This was a copy.");
        File.Delete(World);
        Assert.Throws<InvalidDataException>(() => WorldCopy.Mend(folder));
        File.Delete(Copy);
        File.WriteAllText(World, "This was another one.");
        Assert.Throws<InvalidDataException>(() => WorldCopy.Mend(folder));
        Assert.Equal("This was another one.", File.ReadAllText(World));
    }
}
