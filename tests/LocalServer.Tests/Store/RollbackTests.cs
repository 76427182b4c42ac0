/*
 * Checks that the objects in memory and the rows on disk stay in step when a write is refused or
 * abandoned. The tests change the player directly or through a packet, then bring about a failure:
 * an exception, a false result, a trigger or a full disk. The live objects are compared first
 * where they matter, and after Crash() the same values are compared again as the database kept
 * them. Expected amounts build on a character that starts with 1000 money.
 */
namespace LocalServer;

public sealed class RollbackTests : TownTest
{
    [Fact]
    public void FailedTransactionRestoresMoneyAndItems()
    {
        Give(Tea, 3);
        var tea = In(InventoryType.BAG).Find(item => item.No == Tea)!;
        // Holding on to this object and to the item lets the later checks prove that the rollback
        // restores the very instances in use, not just their rows.
        var character = Player.Character;

        Assert.Throws<InvalidOperationException>(() => Server.Database.Transact(() =>
        {
            Player.Bag.Trade([(tea, 2)], [], price: 200);
            Assert.Equal((800, 1), (character.Money, tea.Count));
            throw new InvalidOperationException();
        }));
        Assert.Equal((1000, 3), (character.Money, tea.Count));

        // The inner transaction returns false and loses its trade, while the outer one keeps its
        // own: 1000 - 100 = 900 money and 3 - 1 = 2 teas. Undoing both would give 1000 and 3,
        // undoing neither 800 and 1.
        Server.Database.Transact(() =>
        {
            Player.Bag.Trade([(tea, 1)], [], price: 100);
            Assert.False(Server.Database.TryTransact(() =>
            {
                Player.Bag.Trade([(tea, 1)], [], price: 100);
                return false;
            }));
        });
        Assert.Equal((900, 2), (character.Money, tea.Count));
        Crash();
        Assert.Equal((900, 2), (Player.Character.Money, Count(Tea)));
    }

    [Fact]
    public void GuildWhoseCreationFailsDoesNotExist()
    {
        Player.Character.Level = 10;
        Player.Character.Money = 6000;
        Player.Save();
        Assert.Throws<InvalidOperationException>(() => Server.Database.Transact(() =>
        {
            // The founding has to succeed first, otherwise the empty guild list below would prove
            // nothing about the rollback.
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Server.Get<Guilds>().Found(Player, "Looms"));
            throw new InvalidOperationException();
        }));
        Assert.Empty(Server.Get<Guilds>().All);
        Assert.Equal(6000, Player.Character.Money);
    }

    /// <summary>If the disk refuses the last of several changes that belong together, all of them are undone.</summary>
    [Fact]
    public void DiskErrorUndoesAllChangesOfRequest()
    {
        const int bells = 1, cup = 101010104;
        Player.Character.Quests[bells] = [3, 0, 0];
        // Saved before the trigger exists, so that the quest outlives the crash and just the
        // changes of the request are at stake.
        Player.Save();
        Visit(NPCType.Quest);
        // Updates pass as long as the record has no Exp, so the request fails at the write that
        // brings the reward to the character's row.
        Break("characters", "json_extract(new.record, '$.Exp') > 0");
        Peer.Ask<ErrorResponsePacket>(new QuestFinishRequest(bells, [0, 0, 0], false, 0));
        Crash();
        Assert.Equal((true, 0, 1000), (Player.Character.Quests.ContainsKey(bells), Player.Character.DoneQuests.Count, Player.Character.Money));

        Player.Character.Str = 5;
        Player.Save();
        var drink = Give(cup, 1);
        // Using the only cup deletes its row, which is why this trigger watches DELETE. The
        // trigger on characters is still there, but lets the save above pass because Exp is still
        // 0.
        Break("items", $"old.uid = {drink}", "DELETE");
        Peer.Ask<ErrorResponsePacket>(new InventoryUseRequestPacket(drink, false, 0));
        Crash();
        Assert.Equal((5, 1), (Player.Character.Str, Count(cup)));
    }

    // Changes that are not saved immediately are saved when the server is stopped. After the last player has left, nothing else would save
    // them.
    [Fact]
    public void StoppingServerSavesPendingCharacterChanges()
    {
        // Hp is changed without a save. The number is noted now because the character is looked up
        // by it after the restart.
        var no = Player.Character.No;
        Player.Character.Hp = 7;
        running.Restart();
        Assert.Equal(7, Server.Characters.Find(no)!.Hp);
    }

    [Fact]
    public void FullDiskRefusesChangesWithoutLosingData()
    {
        running.FillDisk(true);
        Peer.Ask<ErrorResponsePacket>(new BankDepositRequest(300));
        Assert.Equal((1000, 0), (Player.Character.Money, Player.Character.Savings));

        // The player walks on, loses the connection and stays away while the disk is full.
        LeaveTown();
        var place = Player.Position;
        Server.Step(4);
        Peer.Wait<CommandPacket>(IsWarning);
        Server.Step(31);
        Peer.Wait<CommandPacket>(IsWarning);
        Peer.Dispose();
        // The wait goes on while the lambda returns null, and ends with the empty text once no
        // player is left.
        running.Wait(() => Server.World.Players.Any() ? null : "", "the end of the line");
        // Attached before the long step, so that a save on leaving also falls into the time when
        // the disk is full.
        Server.Presence.Left += Server.Characters.Save;
        Server.Step(61);
        running.FillDisk(false);
        Server.Step(4);
        Crash();
        Assert.Equal(place, Player.Position);

        static bool IsWarning(CommandPacket news) => news.all_args.StartsWith("notify_full_disk", StringComparison.Ordinal);
    }

    /// <summary>
    /// The trigger is named after its table, so a second call for the same table in one database
    /// fails. For DELETE the condition must use "old", as SQLite has no "new" row there.
    /// </summary>
    void Break(string table, string when, string change = "UPDATE") =>
        Server.Database.Run($"CREATE TRIGGER broken_{table} BEFORE {change} ON {table} WHEN {when} BEGIN SELECT RAISE(ABORT, 'No room'); END");
}
