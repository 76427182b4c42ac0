/*
 * Tests how a world database is backed up and brought back, and what happens to single records
 * that cannot be read. WorldCopy.Take puts a backup into a folder, and WorldCopy.Mend checks the
 * world file there before it is opened. Mend returns null if it had nothing to do, something else
 * after a restore, and throws if it cannot help. These tests use a temporary folder filled with
 * CopyTo, while the tests of unreadable records damage rows of the running server and call Crash()
 * to have them read again.
 */
namespace LocalServer;

public sealed class WorldCopyTests : TownTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("worlds").FullName;

    string World => Server.WorldIn(_folder);
    /// <summary>
    /// Must be the name that WorldCopy itself uses, because a test below spoils and deletes the
    /// backup through this path.
    /// </summary>
    string Copy => Path.Combine(_folder, "world.copy.db");

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void DamagedDatabaseIsRestoredFromLastBackup()
    {
        // Neither an empty folder nor, two lines on, a sound world without a backup is a reason to
        // act.
        Assert.Null(WorldCopy.Mend(_folder));
        Server.Database.CopyTo(World);
        Assert.Null(WorldCopy.Mend(_folder));
        WorldCopy.Take(Server, _folder);

        // Every case starts from the world that the previous one got restored. The last case is a
        // valid database without characters, so it is not enough for Mend that the file opens.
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
            Assert.True(WorldCopy.Mend(_folder) is not null, what);
            // Closed at the end of each round, before the next damage overwrites or deletes the
            // file.
            using var again = new Database(World);
            Assert.Equal(1000, new CharacterStore(again).Find("Rowan")!.Money);
        }
        // The damaged file is set aside under a number instead of being lost; number 1 is the one
        // from the first case.
        Assert.Equal("This was a world.", File.ReadAllText(Path.Combine(_folder, "world.damaged.1.db")));
    }

    [Fact]
    public void DatabaseAndBackupWorkInFolderWithSemicolonAndQuote()
    {
        // In a connection string a semicolon ends a value. If the path were inserted unquoted, the
        // rest of the folder name would count as a setting and open the database for reading only.
        var folder = Directory.CreateDirectory(Path.Combine(_folder, "Rowan's world; Mode=ReadOnly")).FullName;
        var world = Server.WorldIn(folder);
        Server.Database.CopyTo(world);
        WorldCopy.Take(Server, folder);
        File.WriteAllText(world, "This was a world.");
        Assert.NotNull(WorldCopy.Mend(folder));
        using var again = new Database(world);
        Assert.Equal(1000, new CharacterStore(again).Find("Rowan")!.Money);
    }

    [Fact]
    public void DamagedDatabaseDoesNotReplaceBackup()
    {
        Server.Database.CopyTo(World);
        WorldCopy.Take(Server, _folder);
        // Damages only the table of characters, so that the database still opens.
        const int PageSize = 4096;
        using (var file = File.OpenWrite(World))
        {
            // SQLite counts pages from 1, so page 2 starts at byte (2 - 1) * 4096 = 4096. The page
            // number comes from the server's own database, so the copy must have the same layout
            // and page size.
            file.Position = (Server.Database.Find<long>("SELECT rootpage FROM sqlite_master WHERE name = 'characters'") - 1) * PageSize;
            file.Write(new byte[PageSize]);
        }
        // The copy has to fail without touching the good backup, which Mend needs right after. The
        // damaged database is closed first, since Mend replaces its file.
        using (var damaged = new Database(World))
            Assert.Throws<IOException>(() => damaged.CopyTo(Copy));
        Assert.NotNull(WorldCopy.Mend(_folder));
        using var again = new Database(World);
        Assert.Equal(1000, new CharacterStore(again).Find("Rowan")!.Money);
    }

    [Fact]
    public void DatabaseAndBackupAreReadableOnlyByTheirOwner()
    {
        // Windows has no Unix file modes, and setting one there throws.
        if (OperatingSystem.IsWindows())
            return;
        File.WriteAllText(World, "");
        // The bits let group and others read the file (644). The rights therefore have to be
        // tightened on an existing file too, not just set on a new one.
        File.SetUnixFileMode(World, (UnixFileMode)0b110_100_100);
        using var world = new Database(World);
        _ = new CharacterStore(world);
        WorldCopy.Take(Server, _folder);
        // Runs while the database is open, so files that SQLite keeps beside it are checked as
        // well. The path is part of the compared pair so that a failure names the file.
        foreach (var file in Directory.GetFiles(_folder))
            Assert.Equal((file, UnixFileMode.UserRead | UnixFileMode.UserWrite), (file, File.GetUnixFileMode(file)));
    }

    [Fact]
    public void CharacterWithUnreadableDataDoesNotHideOthers()
    {
        Player.Character.Friends.Add(Peer.Create("Suli"));
        Player.Character.Friends.Add(Peer.Create("Bram"));
        Player.Save();
        // A text where a number belongs makes the record unreadable. It is written past the
        // objects in memory, so the server meets it only after the crash.
        Server.Database.Run("""UPDATE characters SET record = '{"Level":"high"}' WHERE name = 'Suli'""");
        Crash();
        Assert.Equal(["Rowan", "Bram"], Peer.Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inCharaInfo!.Select(character => character.inCharaName));
        Assert.Equal("Bram", Assert.Single(Peer.Ask<FriendInfoResponsePacket>(new FriendInfoRequestPacket(true)).infoS!).inCharaName);
        Assert.Equal(["Rowan", "Bram"], Peer.Ask<InspectionRankingBoardOrderResponsePacket>(new InspectionRankingBoardOrderRequestPacket()).rankingInfo!
            .Select(row => row.characterName));
        Assert.Contains("Suli", Trouble.Missing(Server));
        // The name of a character that cannot be read stays reserved, because a later version may be able to read the character again.
        Assert.Equal(ChrAddResponsePacket.ChrAddResult.NAME_EXIST, Peer.Ask<ChrAddResponsePacket>(new ChrAddRequestPacket("Suli", 1, 5, 3, 4, 1, 5, 0)).inResult);
    }

    [Fact]
    public void AccountWithUnreadableDataKeepsItsLogin()
    {
        var suli = running.SignIn();
        Server.Characters.Add(new() { Name = "Suli", Account = Server.Accounts.Find(suli.id)!.No });
        Server.Database.Run("UPDATE accounts SET record = $2 WHERE id = $1", suli.id, """{"Gifts":"many"}""");
        Crash();
        Assert.StartsWith("Missing from your world: Suli.", Trouble.Missing(Server));
        // The login must fail instead of treating the secret as new. Once the record is mended
        // below, the same secret leads to the same account again.
        Assert.Equal(500, running.Ask("account/login", ("secret", suli.secret)).status);
        Assert.Contains(Peer.Ask<InspectionRankingBoardOrderResponsePacket>(new InspectionRankingBoardOrderRequestPacket()).rankingInfo!,
            row => row.characterName == "Suli");

        Server.Database.Run("UPDATE accounts SET record = $2 WHERE id = $1", suli.id, """{"Gifts":5}""");
        Assert.Equal(suli.id, running.SignIn(suli.secret).id);
    }

    [Fact]
    public void FailedDatabaseRestoreLeavesFilesUnchanged()
    {
        WorldCopy.Take(Server, _folder);
        File.WriteAllText(World, "This was a world.");

        // Creates a folder with the name of the file, so that writing the file fails as on a full disk.
        Directory.CreateDirectory(World + ".new");
        Assert.ThrowsAny<SystemException>(() => WorldCopy.Mend(_folder));
        Assert.Equal("This was a world.", File.ReadAllText(World));
        Directory.Delete(World + ".new");
        // The same call works once the obstacle is gone, so the failed attempt spoiled neither the
        // world nor the backup.
        Assert.NotNull(WorldCopy.Mend(_folder));

        File.WriteAllText(Copy, "This was a copy.");
        File.Delete(World);
        // A missing world is accepted when there is no backup either, but here an unreadable
        // backup shows that a world existed, so Mend throws.
        Assert.Throws<IOException>(() => WorldCopy.Mend(_folder));
        File.Delete(Copy);
        File.WriteAllText(World, "This was another one.");
        Assert.Throws<IOException>(() => WorldCopy.Mend(_folder));
        Assert.Equal("This was another one.", File.ReadAllText(World));
    }
}
