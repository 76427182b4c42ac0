/*
 * Follows a world lock through its life: a server takes it, announces its place with Tell, is
 * joined by guests and finally closes or hides. TryJoin gives a guest after Tell and null before
 * it, as well as after TryClose has succeeded or Hide was called.
 */
namespace LocalServer;

/// <summary>Servers and games of the same data folder agree on who runs the world, also at the moment in which a server ends.</summary>
public sealed class WorldLockTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("world").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void GamesOnlyJoinServerThatGoesOn()
    {
        var server = WorldLock.TryTake(_folder)!;
        Assert.Null(WorldLock.TryJoin(_folder));
        server.Tell(new(new("http://127.0.0.1:32080/"), 32081, 0, default));
        // A guest keeps the server from closing. Leaving the block releases the guest, so the same
        // call succeeds right after it.
        using (WorldLock.TryJoin(_folder)!)
            Assert.False(server.TryClose());
        Assert.True(server.TryClose());
        Assert.Null(WorldLock.TryJoin(_folder));

        server.Dispose();
        Assert.Null(WorldLock.TryJoin(_folder));
        using var next = WorldLock.TryTake(_folder);
        Assert.False(next!.HasGuests);
        Assert.Null(next.Former);
    }

    [Fact]
    public void OnlyNextServerLearnsAddressOfServerThatMakesRoom()
    {
        var place = new WorldPlace(new("http://127.0.0.1:32080/"), 32081, 0, default);
        var server = WorldLock.TryTake(_folder)!;
        server.Tell(place);
        using var guest = WorldLock.TryJoin(_folder);
        // Unlike TryClose, this works with a guest present. It turns new guests away, but leaves
        // the place for the next owner to find in Former.
        server.Hide();
        Assert.Null(WorldLock.TryJoin(_folder));
        server.Dispose();
        using var next = WorldLock.TryTake(_folder);
        Assert.Equal(place, next!.Former);
    }
}
