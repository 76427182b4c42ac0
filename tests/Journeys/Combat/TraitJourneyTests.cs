/// <summary>
/// Permanent bonuses from skills and gear, such as speed, have the same effect for their owner and for everybody who sees the character.
/// </summary>
public sealed class TraitJourneyTests : FieldJourney
{
    const int Starfletcher = 43, LightQuiver = 4381, YeastTea = 6038054, SecondDayTea = 6038052;
    const int MightyEmber = 101;

    /// <summary>
    /// The server-side player behind a guest, looked up anew by number at each use. The guest must
    /// be in the world.
    /// </summary>
    Player Suli(Guest guest) => Server.World.Find(guest.No)!;

    [Fact]
    public void SkillSpeedBonusIsPermanentAndVisibleToOtherPlayers()
    {
        EnterField();
        Learn(OnServer!);
        Until(() => Same(1.08, Own.attackSpeed), "a quick hand", seconds: 3);

        // A temporary bonus is added to the permanent one. When the temporary bonus ends, the permanent one stays.
        OnServer!.Afflictions.Take(new("upAttackSpeedRate", [30, 3]), OnServer, 0, Server.Time);
        // The percentages add up: 1.08 + 0.30 = 1.38. Multiplying them would give 1.404, which
        // Same rejects.
        Until(() => Same(1.38, Own.attackSpeed), "a quicker one", seconds: 2);
        OnServer.Afflictions.Take(new("upSpeedRate", [20, 3]), OnServer, 0, Server.Time);
        Until(() => Same(0.2, Own.finalStatusMoveSpeed), "quick feet", seconds: 2);
        // Both conditions must hold at the same moment, so the wait ends after the later of the
        // two bonuses has gone.
        Until(() => Same(1.08, Own.attackSpeed) && Own.finalStatusMoveSpeed == 0, "what is left", seconds: 6);

        var suli = Invite("Suli");
        Learn(Suli(suli));
        Until(() => Others.Exists(other => Same(1.08, other.attackSpeed)), "a guest with a quick hand", seconds: 5);

        // After a new login, the permanent bonuses still have the same effect for the player and for others.
        LogOut();
        EnterField();
        Until(() => Same(1.08, Own.attackSpeed) && Others.Exists(other => Same(1.08, other.attackSpeed)), "the same the next day", seconds: 10);
    }

    [Fact]
    public void StrongElementsAreShownBesideNameAndOnHits()
    {
        EnterField();
        var suli = Invite("Suli");
        Seen(suli);
        var wears = 0;
        // The callback captures the variable, not its value, so a new value in wears counts from
        // the next calculation on.
        Server.Get<Bonuses>().Add((_, sum) => sum.equipElementType = wears);
        // 61 comes after 101 because the client must then take the first element away again and
        // show 0.
        foreach (var element in (int[])[MightyEmber, 61, 0])
        {
            wears = element;
            OnServer!.ShowStatus();
            Suli(suli).ShowStatus();
            var shown = element == MightyEmber ? element : 0;
            Until(() => (int)Own.extraElementType == shown && (int)Others[0].extraElementType == shown, $"element {element}", seconds: 3);
        }
        // The loop ended with 0. Without a new calculation the blow would still carry that.
        wears = MightyEmber;
        OnServer!.Recalculate();
        Wounds.Strike(OnServer, Suli(suli), 5, new());
        Until(() => suli.Heard<HitSkillResponsePacket>().Exists(hit => hit.atkElementNo == MightyEmber), "a blow of embers", seconds: 3);
    }

    [Fact]
    public void DrinkEffectsReduceSkillCostAndEnlargeCharacter()
    {
        EnterField();
        foreach (var tea in (int[])[YeastTea, SecondDayTea])
        {
            OnServer!.Bag.Add(Server.Tables.itemData.Find(tea)!, 1);
            // The client asks to drink, so the tea passes through the server's handling of packets
            // like a real one.
            Net.SendPacket(new InventoryUseRequestPacket(OnServer.Bag.Free(tea)[0].Uid, true, 0));
        }
        Until(() => Same(0.33, Own.ScaleAdd) && Own.CalcSkillCost(20) == 18, "two teas", seconds: 5);
        var sp = OnServer!.Sp;
        Assert.True(OnServer.Invoke(Server.Skills.Find(101)!, Server.Time));
        // The server must take exactly what the client calculated: 20 less a tenth is 18.
        Assert.Equal(sp - 18, OnServer.Sp);
    }

    /// <summary>
    /// Writes job, level and skill straight into the character. ShowStatus comes last, so that what
    /// it sends already includes them.
    /// </summary>
    void Learn(Player player)
    {
        player.Character.Job = Starfletcher;
        player.Character.Level = 28;
        player.Character.Jobs[Starfletcher] = new() { IsOpen = true };
        player.Character.Skills.Add(LightQuiver);
        Server.Characters.Save(player.Character);
        player.ShowStatus();
    }

    /// <summary>
    /// Fractions are seldom exactly equal in binary: 1.08 widened from float is about 1.08000004.
    /// </summary>
    static bool Same(double expected, double value) => Math.Abs(expected - value) < 0.001;
}
