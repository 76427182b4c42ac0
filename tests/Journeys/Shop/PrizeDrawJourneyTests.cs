/// <summary>At Tether Quay, players can pay for prize draws with paper kites and cloud glass.</summary>
public sealed class PrizeDrawJourneyTests : FieldJourney
{
    const int Quay = 10002, Kite = 6035001, Glass = 6035002;

    /// <summary>
    /// Covers three outcomes at the first machine, a paid draw, too few kites and locked kites, and
    /// then empties a whole basket at the second.
    /// </summary>
    [Fact]
    public void PrizeDrawsArePaidWithItemsAndEmptyBoxIsReplaced()
    {
        EnterField();
        GrowTo(27);
        Travel.Send(OnServer!, Places.At(Server, Quay, 0));
        Until(() => Net.channelFieldNo == Quay && IsPlaying, "the harbour");
        Give(Kite, 47);
        Give(Glass, 200);

        Visit("Twist", hasMenu: false);
        var globe = Window<BoxGameGachaContentView>();
        // Texts returns whole strings and Contains compares them entirely, so the non-breaking
        // spaces must match as well.
        Until(() => Texts(globe).Contains("Paper\u00A0kite\u00A0x\u00A047"), "what she has", seconds: 5);
        Assert.Contains("2%", Texts(globe));
        Choose<Button>("Draw 10 x");
        AnswerYes();
        var result = Window<BoxGameGachaResultContentView>();
        Assert.Equal("All of it is waiting in your parcels.", result.messageText.Value);
        // Ten draws take 45 of the 47 kites. The 2 left are too few even for a single draw, which
        // the refusal below needs.
        Assert.Equal((2, 10), (Count(Kite), result.Object.GetAllBelow<BoxGameGachaResultItemBar>().Count()));
        Click(result.button);
        Until(() => Texts(globe).Contains("Paper\u00A0kite\u00A0x\u00A02"), "what is left", seconds: 5);
        Choose<Button>("Draw 1 x");
        Until(() => Messages.Exists(text => text.StartsWith("You do not have enough of this: Paper kite")), "a refusal", seconds: 5);
        Leave();
        Until(() => IsFree, "the harbour");
        Give(Kite, 10);
        // The 10 new kites join the 2 left over in one pile, so locking the first pile locks all
        // 12, the number in the message. There would be enough to pay with if they were free.
        var kites = OnServer!.Bag.Free(Kite)[0];
        kites.IsLocked = true;
        Server.Items.Save(kites);
        Visit("Twist", hasMenu: false);
        Window<BoxGameGachaContentView>();
        Choose<Button>("Draw 1 x");
        Until(() => Messages.Contains("Paper kite: 12 locked. Unlock them in your bag."), "the reason", seconds: 5);
        Leave();
        Until(() => IsFree, "the harbour");

        Visit("Hamper", hasMenu: false);
        var basket = Window<BoxGameGachaContentView>();
        Until(() => Texts(basket).Contains("Now: Basket 1"), "the basket", seconds: 5);
        // Six rounds of ten draws empty a basket of 60. Each round costs 30 glass, so with left =
        // 50 there remain 20 + 150 = 170, and after the last round 20.
        for (var left = 50; left >= 0; left -= 10)
        {
            Choose<Button>("Draw 10 x");
            AnswerYes();
            Click(Window<BoxGameGachaResultContentView>().button);
            Until(() => Count(Glass) == 20 + left * 3, "ten more things", seconds: 5);
            Settle();
        }
        // The basket changes only after the last draw, in the window that is still open.
        Until(() => Texts(basket).Contains("Now: Basket 2"), "the next basket", seconds: 5);
    }

    /// <summary>
    /// Hidden texts are left out, so a match means that the player can see it.
    /// </summary>
    static string[] Texts(Component part) => [.. part.Object.GetAllBelow<Text>().Where(text => text.IsActive).Select(text => text.Value)];

    /// <summary>
    /// Fails at once if the bag refuses the items, instead of later at a puzzling count.
    /// </summary>
    void Give(int no, int count) => Assert.True(OnServer!.Bag.Add(Server.Tables.itemData.Find(no)!, count));

    int Count(int no) => OnServer!.Bag.Free(no).Sum(pile => pile.Count);
}
