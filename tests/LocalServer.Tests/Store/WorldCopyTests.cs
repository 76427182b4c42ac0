namespace LocalServer;

public sealed class WorldCopyTests : TownTest
{
    [Fact]
    public void ADamagedWorldGoesOnAsItWasAtItsLastGoodStart()
    {
        var folder = Directory.CreateTempSubdirectory("worlds").FullName;
        try
        {
            var world = Server.WorldIn(folder);
            Running.Server.Database.CopyTo(world);
            Assert.Null(WorldCopy.Mend(folder));
            WorldCopy.Take(Running.Server, folder);

            File.WriteAllText(world, "This was a world.");
            Assert.Contains("world.damaged.db", WorldCopy.Mend(folder));
            Assert.Equal("This was a world.", File.ReadAllText(Path.Combine(folder, "world.damaged.db")));
            using (var again = new Database(world))
                Assert.Equal(1000, new CharacterStore(again).Find("Rowan")!.Money);

            File.WriteAllText(world, "This was another one.");
            File.Delete(Path.Combine(folder, "world.copy.db"));
            Assert.Throws<InvalidDataException>(() => WorldCopy.Mend(folder));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
