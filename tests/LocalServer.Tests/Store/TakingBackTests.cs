/*
 * Checks that trades and deposits leave no trace when they are taken back or when the database
 * refuses to write. Together undoes its changes on an exception, and Try undoes its own part when
 * its action returns false, even inside Together. The checks look at the live objects first and
 * then, after Crash(), at what was stored.
 */
namespace LocalServer;

public sealed class TakingBackTests : TownTest
{
    Server Server => Running.Server;

    [Fact]
    public void WhatATradeChangedIsAsBeforeWhenItIsTakenBack()
    {
        Give(Tea, 3);
        var tea = In(InventoryType.BAG).Find(item => item.No == Tea)!;
        var character = Player.Character;

        Assert.Throws<InvalidOperationException>(() => Server.Database.Together(() =>
        {
            Player.Bag.Trade([(tea, 2)], [], price: 200);
            Assert.Equal((800, 1), (character.Money, tea.Count));
            throw new InvalidOperationException();
        }));
        Assert.Equal((1000, 3), (character.Money, tea.Count));

        Server.Database.Together(() =>
        {
            Player.Bag.Trade([(tea, 1)], [], price: 100);
            // Just this inner trade is undone, so one tea and 100 money are gone at the end
            // instead of two and 200.
            Assert.False(Server.Database.Try(() =>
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
    public void AFullDiskRefusesChangesAndLosesNothing()
    {
        Full(true);
        Peer.Ask<ErrorResponsePacket>(new BankDepositRequest(300));
        Assert.Equal((1000, 0), (Player.Character.Money, Player.Character.Savings));

        // He walks on, loses his line and comes back meanwhile.
        LeaveTown();
        var place = Player.Position;
        Running.Server.Step(4);
        Peer.Wait<CommandPacket>(news => news.all_args.StartsWith("notify_full_disk", StringComparison.Ordinal));
        Peer.Dispose();
        Running.Wait(() => Server.World.Players.Any() ? null : "", "the end of the line");
        // Writing must work again before the next step, which has to store the position that could
        // not be saved earlier; the crash then discards whatever is not on disk.
        Full(false);
        Running.Server.Step(4);
        Crash();
        Assert.Equal(place, Player.Position);
    }

    // A disk on which nothing can be written is full for all who want to.
    void Full(bool isFull) => Server.Database.Run($"PRAGMA query_only = {(isFull ? 1 : 0)}");
}
