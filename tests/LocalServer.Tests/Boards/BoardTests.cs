namespace LocalServer;

public sealed class BoardTests : ServerTest
{
    readonly List<string> paid = [];
    Action<BoardPlace> pay;
    Board board;

    public BoardTests()
    {
        pay = place => paid.Add($"{place.Place}: {place.Owner}");
        board = Open();
    }

    [Fact]
    public void TheBestStandFirstAndOfEqualOnesWhoeverCameFirst()
    {
        board.Add(1, 5);
        board.Add(2, 8);
        board.Add(3, 5);
        board.Add(1, 3);
        Assert.Equal("2 1 3", Order(board));
        Assert.Equal((2, 8), (board.PlaceOf(1).Place, board.PlaceOf(1).Score));
        Assert.Equal(0, board.PlaceOf(4).Place);

        var times = new Board(Server, "times", Week, pay, isLowestFirst: true);
        times.Offer(1, 90);
        times.Offer(2, 80);
        times.Offer(2, 85);
        times.Offer(1, 80);
        Assert.Equal("2 1", Order(times));
    }

    [Fact]
    public void WinnersGetTheirPrizesOnceAlsoWhenTheServerWasOffAtTheChange()
    {
        board.Add(1, 5);
        board.Add(2, 8);
        board.Add(3, 1);
        Pass();
        Assert.Empty(paid);

        running.Now += TimeSpan.FromDays(7);
        StartAgain();
        // The second one cannot be paid yet. No prize is paid twice.
        var usual = pay;
        pay = place => (place.Owner == 1 ? throw new InvalidOperationException("Later.") : usual)(place);
        Pass();
        Assert.Equal(["1: 2"], paid);
        StartAgain();
        pay = usual;
        Pass();
        Pass();
        // The last one has beaten nobody.
        Assert.Equal(["1: 2", "2: 1"], paid);
        Assert.Equal("", Order(board));
        Assert.Equal("2 1 3", Order(board, isLast: true));

        board.Add(3, 1);
        Assert.Equal("3", Order(board));
        running.Now += TimeSpan.FromDays(14);
        Pass();
        Assert.Equal(("", ""), (Order(board), Order(board, isLast: true)));
        Assert.Equal(2, paid.Count);
    }

    [Fact]
    public void WhatIsTakenBackDoesNotCount()
    {
        board.Add(1, 5);
        Server.Database.Try(() =>
        {
            board.Add(1, 5);
            board.Add(2, 20);
            return false;
        });
        Assert.Equal("1", Order(board));
        Assert.Equal(5, board.PlaceOf(1).Score);
    }

    Board Open() => new(Server, "hunt", Week, place => pay(place));

    int Week() => Server.EventTime.WeekNo;

    static string Order(Board board, bool isLast = false) => string.Join(' ', board.Places(isLast).Select(place => place.Owner));

    void StartAgain()
    {
        running.Kill();
        board = Open();
    }

    void Pass()
    {
        for (var second = 0; second < 5; second++)
            Server.Step(1);
    }
}
