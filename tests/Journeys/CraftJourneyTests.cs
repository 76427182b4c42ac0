/// <summary>Somebody gathers dew, brews tea of it by a skill of the bar, and drinks it.</summary>
public sealed class CraftJourneyTests : HuntJourney
{
    const int Dewdrop = 4010011, Tea = 1010027, TrailKitchen = 121;

    static SkillTouchButtonController[] Slots => ShortCutManager.m_inst!.shortcutControllers;

    [Fact]
    public void WhatIsGatheredIsBrewedAndDrunk()
    {
        EnterField();
        WalkToMeadow();
        // A fight may yield no dew, so it is repeated until at least one drop has been found.
        while (Count(Dewdrop) == 0)
            Fight(Dewbell);
        // The rest was gathered before.
        Give(Dewdrop, 5);

        var tea = Count(Tea);
        // At least 1 + 5 = 6 drops are in the bag now, enough for two brews of three, so the
        // client asks how many to make.
        Brew(AnswerHowMany);
        // Now and then some of it boils over.
        while (Count(Tea) == tea)
        {
            // Tops the dew up to three, enough for one brew. With more than three in the bag the
            // difference is negative and Give does nothing.
            Give(Dewdrop, 3 - Count(Dewdrop));
            Brew();
        }

        var potion = TurnTo(slot => slot.itemInstance?.element.itemNo == Tea);
        // Counted again, because more than one tea may have been brewed.
        tea = Count(Tea);
        Until(() => Slots[potion].itemInstance?.amount == tea, "the new tea on the bar", seconds: 5);
        // Half the health is taken first, so that the drink has something to heal.
        OnServer!.Hurt(OnServer.Hp / 2, Clock.Now);
        OnServer.ShowStatus();
        var hp = OnServer.Hp;
        Press(KeyCode.Alpha1 + potion, 0.1);
        Until(() => Count(Tea) == tea - 1 && OnServer.Hp > hp, "a draught", seconds: 5);
    }

    /// <summary>Uses up three dewdrops at least.</summary>
    void Brew(Action? answer = null)
    {
        var slot = TurnTo(slot => slot.skillInstance?.skillItemNo == TrailKitchen);
        // A key pressed during another action or the cooldown might be lost, so both must be over.
        Until(() => !Own.isAnyAction && Slots[slot].CooltimeRemain <= 0, "a free moment", seconds: 20);
        var dew = Count(Dewdrop);
        Press(KeyCode.Alpha1 + slot, 0.1);
        answer?.Invoke();
        Until(() => Count(Dewdrop) <= dew - 3 && !Own.isAnyAction, "the end of the work", seconds: 10);
    }

    void AnswerHowMany()
    {
        var question = Dialog<CountInputDialog>();
        Assert.Equal(2, question.countInput.maxCount);
        Click(question.Object.FindDeep("yesButton")!.Get<Button>()!);
    }

    /// <summary>Turns the pages of the bar until something lies on it.</summary>
    int TurnTo(Predicate<SkillTouchButtonController> what)
    {
        // Looks at the open page before turning. The index it returns is valid until the page is
        // turned again.
        for (var page = 0; !Array.Exists(Slots, what); page++)
        {
            Assert.True(page < 10, "It lies on no page of the bar.");
            Press(KeyCode.Q, 0.1);
        }
        return Array.FindIndex(Slots, what);
    }

    /// <summary>
    /// One item can lie in several piles, so their sizes are added. Without a pile the sum is 0.
    /// </summary>
    int Count(int item) => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(pile => pile.No == item).Sum(pile => pile.Count);

    void Give(int item, int count)
    {
        if (count > 0)
            OnServer!.Bag.Add(Server.Tables.itemData.Find(item)!, count);
    }
}
