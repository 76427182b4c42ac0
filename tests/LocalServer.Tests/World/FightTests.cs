/*
 * Runs fights between simulated players and server-side monsters, and checks both what the clients
 * are told and what the server holds. A test usually lets Meet walk a Fighter up to a monster,
 * then either plays honestly with Strike and Fight or sends single Invoke and Hit requests that
 * the server may refuse. Those single requests are not answered at once, so Hear must follow
 * before results are read. Time is simulated: Step advances the server by a tenth of a second and
 * then hears its messages, which lets tests place events before or after a time limit.
 */
namespace LocalServer;

public sealed class FightTests() : ServerTest(isGame: true)
{
    const int Dewbell = 1, Cloudram = 2, Kilnwalker = 4;
    const int Blow = 1, FollowingBlow = 2, ShotOfABow = 21, Breath = 111;
    const int Feather = 101010017;

    [Fact]
    public void PlayersFightingTogetherSeeSameHitsAndShareExperience()
    {
        using var first = new Fighter(running, "Rowan");
        using var second = new Fighter(running, "Linden");
        // Quest 1 starts with zeroed counters for both players. The last assertion expects the
        // shared kill to raise counter 0 of each to 1.
        first.OnServer.Character.Quests[1] = new int[3];
        second.OnServer.Character.Quests[1] = new int[3];
        var monster = Meet(first, Dewbell);
        // Meet has moved only the first player. The second must also know the monster before
        // striking, because Strike returns without attacking a monster that is not seen.
        while (!second.Sees(monster) || Vector3.Distance(second.Position, first.Position) > 1)
        {
            second.Walk(first.Position);
            second.Step();
        }
        // One blow from each player comes before the first finishes the fight, so both have a
        // claim to the experience. The order also matters for the seats compared below, since
        // Distinct keeps the order of first appearance.
        first.Strike(monster);
        second.Strike(monster);
        first.Fight(monster);
        // Fight hears messages only for the first player. Those for the second have queued up and
        // must be taken before the lists are compared.
        second.Hear();

        var seen = first.Hits.FindAll(hit => hit.inHitSeatNumber == monster);
        Assert.Equal(seen.Select(hit => (hit.inDamage, hit.inHitHpPercent, hit.res_owner_seat_no)),
            second.Hits.FindAll(hit => hit.inHitSeatNumber == monster).Select(hit => (hit.inDamage, hit.inHitHpPercent, hit.res_owner_seat_no)));
        Assert.Equal([first.Seat, second.Seat], seen.Select(hit => hit.res_owner_seat_no).Distinct());
        Assert.Equal(0, seen[^1].inHitHpPercent);
        // Single requires exactly one gain per player, and the two shares must add up to the
        // monster's whole experience, so nothing may be lost by rounding or paid twice.
        Assert.Equal(Server.Tables.monsterData.Find(Dewbell)!.status_exp, first.Gains.Single().inGotExp + second.Gains.Single().inGotExp);
        Assert.True(first.Status.inAccountMoney > 0 && second.Status.inNowExp > 0);
        Assert.Equal((1, 1), (first.OnServer.Character.Quests[1][0], second.OnServer.Character.Quests[1][0]));
    }

    /// <summary>
    /// Only the first case is legitimate. The others hit without using that skill, use one skill
    /// and hit with another, use skills the server must refuse this player, or report a rate that
    /// is not a number or lies far below zero.
    /// </summary>
    [Theory]
    [InlineData(Blow, Blow, 0, true)]
    [InlineData(0, Blow, 0, false)]
    [InlineData(Blow, FollowingBlow, 0, false)]
    [InlineData(ShotOfABow, ShotOfABow, 0, false)]
    [InlineData(Breath, Breath, 0, false)]
    [InlineData(Blow, Blow, float.NaN, false)]
    [InlineData(Blow, Blow, -1000, false)]
    public void OnlyHitsOfSkillsThatWereUsedCount(int used, int hit, float rate, bool isHit)
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = Meet(fighter, Dewbell);
        fighter.Invoke(used);
        fighter.Hit(hit, monster, rate);
        // The same hit is reported twice for one use, so the valid case must yield 1 and not 2.
        fighter.Hit(hit, monster, rate);
        fighter.Hear();
        Assert.Equal(isHit ? 1 : 0, fighter.Hits.Count(seen => seen.inHitSeatNumber == monster));
    }

    [Fact]
    public void CounterattackWorksWhileGuardIsActive()
    {
        const int blade = 2, bellGuard = 204, guard = 205, answer = 206;
        using var fighter = new Fighter(running, "Rowan");
        // Meet returns only a seat number. Looking it up on the field gives the server's own
        // monster, whose health can be read directly.
        var monster = (Monster)fighter.OnServer.Field.Find(Meet(fighter, Cloudram))!;
        fighter.OnServer.Character.Job = blade;
        fighter.OnServer.Character.Skills.Add(bellGuard);
        // Only skill 204 was added, while 205 and 206 are the ones invoked. The guard goes first,
        // and no time step separates it from the answer, so it is still up when the answer
        // arrives.
        fighter.Invoke(guard);
        fighter.Invoke(answer);
        fighter.Hit(answer, monster.Seat);
        fighter.Hear();
        Assert.True(monster.Hp < monster.MaxHp);
    }

    [Fact]
    public void HealthRegeneratesOutOfCombat()
    {
        using var fighter = new Fighter(running, "Rowan");
        var player = fighter.OnServer;
        // Integer division rounds the damage down: of 101 health, 50 are lost and 51 remain, which
        // is why the expected value below is a difference and not MaxHp / 2.
        player.Hurt(player.MaxHp / 2, Server.Time);
        // Seven seconds after the damage nothing may have been regained yet. After 25 more, health
        // must be full.
        running.Run(seconds: 7);
        Assert.Equal(player.MaxHp - player.MaxHp / 2, player.Hp);
        running.Run(seconds: 25);
        Assert.Equal(player.MaxHp, player.Hp);
    }

    [Theory]
    [InlineData(Blow, 0)]
    [InlineData(Fighter.Sweep, 2.4f)]
    public void OnlyHeavyAttackKnocksTargetBack(int skill, float way)
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = (Monster)fighter.OnServer.Field.Find(Meet(fighter, Cloudram))!;
        fighter.Invoke(skill);
        // Taken between use and hit, so that only movement from the hit is measured. The tolerance
        // of 0.3 also applies to the light blow, whose expected distance is 0.
        var before = monster.Position;
        fighter.Hit(skill, monster.Seat);
        fighter.Hear();
        Assert.True(monster.Hp < monster.MaxHp);
        Assert.Equal(way, Vector3.Distance(before, monster.Position), 0.3f);
    }

    [Fact]
    public void MonsterRecoversWhenPlayerRunsFarAway()
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = (Monster)fighter.OnServer.Field.Find(Meet(fighter, Cloudram))!;
        fighter.Strike(monster.Seat);
        Assert.True(monster.Hp < monster.MaxHp);
        // Ends as soon as the server's monster is healed, and gives up after 600 steps, or 60
        // seconds. The recovery must reach the client as a hit message with 100 percent health and
        // no visible damage.
        for (var i = 0; i < 600 && monster.Hp < monster.MaxHp; i++)
        {
            fighter.Walk(new(0, 0, 5));
            fighter.Step();
        }
        Assert.Equal((100, false), (fighter.Hits[^1].inHitHpPercent, fighter.Hits[^1].viewDamage));
    }

    // Otherwise, somebody who fights alone would gain nothing from getting up again.
    [Fact]
    public void MonsterRecoversOnlySomeTimeAfterPlayerHasFallen()
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = (Monster)fighter.OnServer.Field.Find(Meet(fighter, Cloudram))!;
        fighter.Strike(monster.Seat);
        var hp = monster.Hp;
        fighter.OnServer.Hurt(fighter.OnServer.Hp, running.Server.Time);
        // After 15 seconds the monster must still have the same health, and that must be below the
        // maximum, or the comparison would prove nothing. After 40 seconds in all it must have
        // recovered.
        Pass(15);
        Assert.Equal((hp, true), (monster.Hp, hp < monster.MaxHp));
        Pass(25);
        Assert.Equal(monster.MaxHp, monster.Hp);

        void Pass(double seconds)
        {
            for (var end = running.Server.Time + seconds; running.Server.Time < end;)
                fighter.Step();
        }
    }

    [Fact]
    public void MonsterRecoversFromHitAndRunAlthoughAnotherPlayerLiesDead()
    {
        using var fallen = new Fighter(running, "Rowan");
        using var runner = new Fighter(running, "Linden");
        var monster = (Monster)fallen.OnServer.Field.Find(Meet(fallen, Cloudram))!;
        fallen.Strike(monster.Seat);
        fallen.OnServer.Hurt(fallen.OnServer.Hp, Server.Time);
        // Each round puts the runner one unit from the monster, within the sword's range of 1.5,
        // for one blow, and then 15 units away for 120 steps, or 12 seconds. The dead player stays
        // on the map throughout and must not keep the monster from healing.
        for (var blows = 0; blows < 2; blows++)
        {
            runner.Appear(monster.Position + Vector3.UnitX);
            runner.Strike(monster.Seat);
            Assert.True(monster.Hp < monster.MaxHp);
            runner.Appear(monster.Position - new Vector3(0, 0, 15));
            for (var i = 0; i < 120; i++)
                runner.Step();
        }
        Assert.Equal(monster.MaxHp, monster.Hp);
    }

    [Fact]
    public void SkillsRespectRangeCooldownAndManaCost()
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = Meet(fighter, Dewbell);
        var away = fighter.Position - new Vector3(0, 0, 15);
        // The exact comparison ends because Walk sets the position to the goal itself once no more
        // than one step is left. At 0.49 per step, 15 units take 31 steps.
        while (fighter.Position != away)
        {
            fighter.Walk(away);
            fighter.Step();
        }
        fighter.Invoke(Fighter.Sweep);
        // The second use follows at once and must be refused without a charge: the status below is
        // 20 under the maximum, not 40. The hit is refused as well, since the monster is about 15
        // units away.
        fighter.Invoke(Fighter.Sweep);
        fighter.Hit(Fighter.Sweep, monster);
        fighter.Hear();
        Assert.DoesNotContain(fighter.Hits, hit => hit.inHitSeatNumber == monster);
        Assert.Equal(fighter.Status.inMaxSP - 20, fighter.Status.inSP);
    }

    [Fact]
    public void CheatingClientCannotExceedAttackRateOrMovementSpeed()
    {
        using var fighter = new Fighter(running, "Rowan");
        var player = fighter.OnServer;
        var blow = Server.Skills.Find(Blow)!;
        var now = Server.Time + 10;
        // Over a poor connection every fifth attack arrives late, and holds up those behind it. The server must refuse none of them.
        var time = blow.Skill.invoke_time + blow.Skill.stiffen_time;
        var arrival = now;
        for (var n = 0; n < 20; n++)
        {
            // An attack arrives at its planned time or with the one before it, whichever is later.
            // If time is 0.74, attack 0 arrives at 1.1, attack 1 is held back from 0.74 to 1.1,
            // and attack 2 is punctual at 1.48.
            arrival = Math.Max(arrival, now + n * time + (n % 5 == 0 ? 1.1 : 0));
            Assert.True(player.Invoke(blow, arrival), $"blow {n}");
        }
        now += 100;
        // Tries 200 attacks within 20 seconds, ten per second. The server may accept only about as
        // many as fit one after another: with a time of 0.74, 20 / 0.74 is 27.03, so 27 to 29
        // pass.
        Assert.InRange(Enumerable.Range(0, 200).Count(n => player.Invoke(blow, now + n * 0.1)), 20 / time - 1, 20 / time + 2);

        // The player uses up the allowed walking distance at once, and then stands still and attacks.
        var place = player.Position;
        // The condition does the work: it jumps 3 units away and back until the server refuses a
        // move.
        while (player.MoveTo(place + new Vector3(0, 0, 3), default) && player.MoveTo(place, default))
        {
        }
        // Sixty steps are 6 seconds, in which walking at 4.9 per second would cover 29.4 units. A
        // jump of 12 must still be refused, so time spent attacking may not count in full as
        // walking time.
        for (var n = 0; n < 60; n++)
        {
            fighter.Step();
            player.Invoke(blow, Server.Time);
        }
        Assert.False(player.MoveTo(place + new Vector3(0, 0, 12), default));
    }

    [Fact]
    public void OneAttackCannotHitMonstersFarApart()
    {
        using var fighter = new Fighter(running, "Rowan");
        var field = fighter.OnServer.Field;
        var monsters = field.Actors.OfType<Monster>().ToArray();
        // Looks for two monsters between 7 and 10 units apart; First throws if the map has no such
        // pair.
        var (first, other) = (from one in monsters from two in monsters
                              let way = Vector3.Distance(one.Position, two.Position)
                              where one != two && way is > 7 and < 10 select (one, two)).First();
        // At 0.3 of the way, the player stands 2.1 to 3 units from the first monster and 4.9 to 7
        // from the other. The blow is aimed at the first, so only that hit may count.
        fighter.Appear(Vector3.Lerp(first.Position, other.Position, 0.3f));
        fighter.Invoke(Blow, first.Position);
        fighter.Hit(Blow, first.Seat);
        fighter.Hit(Blow, other.Seat);
        fighter.Hear();
        Assert.Equal((true, false), (first.Hp < first.MaxHp, other.Hp < other.MaxHp));
    }

    [Fact]
    public void SkillBoostShortensCooldownsWhilePaidWithJobExperience()
    {
        using var fighter = new Fighter(running, "Rowan");
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP, Boost());
        fighter.OnServer.Character.JobExp = 4;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Boost());
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_BUFFEX_LIMIT_SAME_COUNT, Boost());
        Assert.Contains(Fighter.Sweep, fighter.Peer.Ask<SkillBoostInfoResponsePacket>(new SkillBoostInfoRequestPacket()).SkillNoList!);

        var sp = fighter.OnServer.Sp;
        fighter.Invoke(Fighter.Sweep);
        // Waits 4.3 seconds before the second use. One Sweep costs 20, so a loss of at least 21
        // shows that both uses were accepted, and the range up to 40 leaves room for points
        // regained meanwhile.
        for (var i = 0; i < 43; i++)
            fighter.Step();
        fighter.Invoke(Fighter.Sweep);
        fighter.Hear();
        Assert.InRange(sp - fighter.OnServer.Sp, 21, 40);
        Assert.True(fighter.OnServer.IsBoosted);
        // Steps the server directly, because the fighter's own Step would take the stop notice
        // from the queue and drop it before Wait could find it. Two more seconds must use up the
        // remaining job experience and end the boost.
        for (var i = 0; i < 20; i++)
            Server.Step(0.1);
        fighter.Peer.Wait<SkillBoostStopNoticePacket>();
        Assert.Equal((false, 0), (fighter.OnServer.IsBoosted, fighter.OnServer.Character.JobExp));

        ServerApiResult Boost() => fighter.Peer.Ask<BoostAllSkillResponsePacket>(new BoostAllSkillRequestPacket()).Result;
    }

    [Fact]
    public void SkillsLearnedDuringBoostAreBoostedToo()
    {
        const int blade = 2;
        using var fighter = new Fighter(running, "Rowan");
        fighter.OnServer.Character.JobExp = 100;
        fighter.OnServer.IsBoosted = true;
        var before = Boosted();
        for (var i = 0; i < 20; i++)
            Server.Step(0.1);
        // Waiting for this answer makes sure that earlier messages have arrived, so a missing stop
        // notice really means that none was sent while the job stayed the same.
        fighter.Peer.Ask("GetSrvTime");
        Assert.DoesNotContain(fighter.Peer.TakeAll(), packet => packet is SkillBoostStopNoticePacket);

        fighter.OnServer.Character.Job = blade;
        for (var i = 0; i < 20; i++)
            Server.Step(0.1);
        fighter.Peer.Wait<SkillBoostStopNoticePacket>();
        // The arrays are compared by content, so the new list must contain different skills and
        // not merely be another array.
        Assert.NotEqual(before, Boosted());

        int[] Boosted() => fighter.Peer.Ask<SkillBoostInfoResponsePacket>(new SkillBoostInfoRequestPacket()).SkillNoList!;
    }

    [Fact]
    public void MonstersIgnoreTransformedPlayerUntilTransformationEnds()
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = (Monster)fighter.OnServer.Field.Find(Meet(fighter, Cloudram))!;
        // The shape lasts 8 seconds. The first check comes after 1 + 6 = 7 seconds, while it still
        // holds. Two more seconds pass its end, and then the monster is provoked again and must
        // hit the player.
        fighter.OnServer.TakeShape(1, Server.Time + 8);
        monster.Hurt(fighter.OnServer, 1);
        Wait(1);
        // Discards hits from the first second, so that only later ones are judged.
        fighter.Hits.Clear();
        Wait(6);
        Assert.Equal(1, fighter.OnServer.Shape);
        Assert.DoesNotContain(fighter.Hits, hit => hit.inHitSeatNumber == fighter.Seat);
        Wait(2);
        monster.Hurt(fighter.OnServer, 1);
        Wait(6);
        Assert.Equal(0, fighter.OnServer.Shape);
        Assert.Contains(fighter.Hits, hit => hit.inHitSeatNumber == fighter.Seat);

        void Wait(double seconds)
        {
            for (var end = fighter.Now + seconds; fighter.Now < end; fighter.Step())
            {
            }
        }
    }

    [Fact]
    public void DeadPlayerRevivesWithItemOrReturnsHome()
    {
        using var fighter = new Fighter(running, "Rowan");
        Die(fighter);
        // Getting up on the spot needs the feather, so the request is refused until one is in the
        // bag.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_TOO_LOW_COSTITEM, Return(fighter, isHome: false));
        fighter.OnServer.Bag.Add(Server.Tables.itemData.Find(Feather)!, 1);
        // The use request names the item by its Uid, which has to be looked up after the item was
        // added.
        var feather = Server.Items.In((int)InventoryType.BAG, fighter.OnServer.Character).Single(item => item.No == Feather);
        Assert.Equal(InventoryUseResponsePacket.Result.OK, fighter.Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(feather.Uid, true, 0)).inResult);
        fighter.Hear();
        Assert.Equal(fighter.Status.inMaxHP / 2, fighter.Hp);

        Die(fighter);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Return(fighter, isHome: true));
        Assert.Equal(TestContent.Lobby, fighter.Peer.Wait<MobfieldChangeResponsePacket>().mapNo);
        // Changing maps means connecting again with the same account. Unlike the feather, which
        // restores half of the health, returning home restores all of it.
        using var home = Peer.SignedIn(running, fighter.Peer.Account);
        home.Enter();
        var status = home.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket());
        Assert.Equal(status.inMaxHP, status.inHP);
    }

    [Fact]
    public void PlayerWhoLogsOutDeadReturnsAlive()
    {
        using var fighter = new Fighter(running, "Rowan");
        Die(fighter);
        fighter.Dispose();
        // One step lets the server notice the lost connection before it is killed. The lobby must
        // then come from what was saved.
        Server.Step(0.1);
        running.Kill();
        using var again = Peer.SignedIn(running, fighter.Peer.Account);
        Assert.Equal(TestContent.Lobby, again.Enter().inFieldNumber);
    }

    [Fact]
    public void LootAndExperienceSurviveServerCrash()
    {
        using var fighter = new Fighter(running, "Rowan");
        running.EmptyBag(fighter.OnServer);
        // Whatever is still listed after the bag was emptied is counted first, so that only the
        // drops account for the difference after the crash.
        var worn = CountThings(fighter.Peer);
        for (var i = 0; i < 5; i++)
            fighter.Fight(Meet(fighter, Dewbell));
        var won = fighter.Status;
        var drops = fighter.Drops.Count;
        running.Kill();
        using var again = Peer.SignedIn(running, fighter.Peer.Account);
        again.Enter();
        var status = again.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket());
        Assert.Equal((2, won.inNowExp, won.inAccountMoney, won.inStatPt), (status.inBaseLv, status.inNowExp, status.inAccountMoney, status.inStatPt));
        Assert.Equal(worn + drops, CountThings(again));

        // Three points are available. 2 + 2 exceeds them, and -1 + 1 adds up to 0 but contains a
        // negative number. Both must fail without using up points, or the 3 for strength would
        // fail too.
        Assert.Equal(StatusApplyResponsepPacket.Result.FAILED, Spend(2, 2));
        Assert.Equal(StatusApplyResponsepPacket.Result.FAILED, Spend(-1, 1));
        Assert.Equal(StatusApplyResponsepPacket.Result.OK, Spend(0, 3));
        // If players select status points and take them all back, the client confirms a selection without any points. The server must
        // accept that.
        Assert.Equal(StatusApplyResponsepPacket.Result.OK, Spend(0, 0));
        // Older status messages may still be queued, so this waits for one that shows no points
        // left. The three points raise the attack value by 6, or 2 each.
        status = again.Wait<ChrStatResponsePacket>(numbers => numbers.inStatPt == 0);
        Assert.Equal((4, won.inAtkToMob + 6), (status.inBaseSTR, status.inAtkToMob));

        StatusApplyResponsepPacket.Result Spend(int dex, int str) =>
            again.Ask<StatusApplyResponsepPacket>(new StatusApplyRequestPacket(new(dex, str, 0, 0, 0))).inResult;
    }

    [Fact]
    public void FirstHalfHourPerDayGivesBonusExperience()
    {
        using var fighter = new Fighter(running, "Rowan");
        // 1800 seconds are half an hour, with one second of tolerance for time already used.
        // Moving the clock by 31 minutes must leave exactly 0, not a negative rest, and the second
        // kill then brings no bonus.
        Assert.Equal(1800, Bonus().expup_rest_sec, 1f);
        fighter.Fight(Meet(fighter, Dewbell));
        running.Now += TimeSpan.FromMinutes(31);
        Assert.Equal(0, Bonus().expup_rest_sec);
        fighter.Fight(Meet(fighter, Dewbell));
        Assert.Equal([2, 0], fighter.Gains.Select(gain => gain.inGotExpPlus));

        CharSpecialBonusInfo Bonus() => fighter.Peer.Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest()).info;
    }

    /// <summary>
    /// Adds up the sizes of the stacks on page 0, so several pieces in one stack count separately.
    /// </summary>
    static long CountThings(Peer peer) =>
        peer.Ask<InventoryListByPageResponsePacket>(new InventoryListByPageRequest(InventoryType.BAG, 0)).dataS.Sum(item => (long)item.itemCount);

    // Monsters report their position between attacks. A client that shows a monster in the wrong position would let all its attacks miss.
    [Fact]
    public void MonsterReportsPositionBetweenAttacks()
    {
        using var fighter = new Fighter(running, "Rowan");
        var seat = Meet(fighter, Dewbell);
        var monster = fighter.OnServer.Field.Monsters.Single(monster => monster.Seat == seat);
        monster.Hurt(fighter.OnServer, 1);
        var blows = 0;
        // Starts as true because the first attack needs no report before it. Each attack resets
        // it, and the next one fails the test unless a position came in between.
        var isTold = true;
        for (var tick = 0; tick < 200; tick++)
        {
            // The messages are read here in the order of arrival instead of through the fighter's
            // Step, which would consume them.
            Server.Step(0.1);
            fighter.Peer.Ask("GetSrvTime");
            foreach (var packet in fighter.Peer.TakeAll())
            {
                if (packet is MoveLightResponsePacket move && move.inSeatNumber == seat)
                    isTold = true;
                else if (packet is InvokeSkillWithDirectionResponsePacket blow && blow.inSeatNumber == seat)
                {
                    Assert.True(isTold);
                    blows = blows + 1;
                    isTold = false;
                }
            }
        }
        // Within 20 seconds there must be at least 3 attacks; with fewer, the check above would
        // hardly have been exercised.
        Assert.InRange(blows, 3, 20);
    }

    /// <summary>
    /// Monsters rush as far as their animations carry them. Otherwise an attack ends before its mark on the ground does, and the monster then
    /// jumps to its real position.
    /// </summary>
    [Fact]
    public void MonsterRushDistanceMatchesAnimation() => Assert.Empty(
        from set in Server.Tables.aiSkillSetData.values.DistinctBy(set => set.skill_id)
        where Server.Skills.Facts(set.skill_id) is { Rush: > 0 } facts
            && MathF.Abs(facts.Rush - facts.Skill.skill_motion_by_weapon()[0]!.invoke_motion!.motionMoveElements.Sum(move => move.move_move_time * move.move_speed)) > 0.1f
        select set.skill_id);

    [Fact]
    public void PlacedTrapDamagesNearbyMonstersAfterDelay()
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = Meet(fighter, Dewbell);
        var owner = fighter.OnServer;
        owner.Field.Lay(new(owner, Server.Skills.Facts("PARCEL_1")!, fighter.PlaceOf(monster), Server.Time), Server.Time);
        // Nothing may be hit up to 2.8 seconds, and the trap must have gone off by 3.3. The list
        // holds every hit the player hears of, so the monster must not strike the player in the
        // first stretch either.
        Wait(2.8);
        Assert.Empty(fighter.Hits);
        Wait(0.5);
        Assert.Contains((monster, fighter.Seat), fighter.Hits.Select(hit => (hit.inHitSeatNumber, hit.res_owner_seat_no)));
        Assert.Empty(owner.Field.TrapsOf(owner));

        void Wait(double seconds)
        {
            for (var i = 0; i < seconds * 10; i++)
                fighter.Step();
        }
    }

    /// <summary>
    /// Walks to the nearest monster of a kind and returns its seat once it is closer than the
    /// sword's range of 1.5. The target is looked up again in each step, because monsters move.
    /// While none is visible, the player heads for a fixed point, and after 600 steps, or 60
    /// seconds, the test fails instead of running on.
    /// </summary>
    static SeatNo Meet(Fighter fighter, int kind)
    {
        for (var i = 0; i < 600; i++)
        {
            var monster = fighter.Find(kind);
            if (monster is { } near && Vector3.Distance(fighter.PlaceOf(near), fighter.Position) < 1.5f)
                return near;
            fighter.Walk(monster is { } far ? fighter.PlaceOf(far) : new(2, 0, 60));
            fighter.Step();
        }
        throw new TimeoutException("There is no such monster.");
    }

    /// <summary>
    /// Fight also ends when the monster dies or after 500 strikes, so the assertion makes sure that
    /// it was the player who fell.
    /// </summary>
    static void Die(Fighter fighter)
    {
        fighter.Fight(Meet(fighter, Kilnwalker));
        Assert.Equal(0, fighter.Hp);
    }

    /// <summary>
    /// Only reports the server's answer. After a successful return home, the caller must still wait
    /// for the map change and connect again, which the fighter's GiveUp would do by itself.
    /// </summary>
    static ServerApiResult Return(Fighter fighter, bool isHome) =>
        fighter.Peer.Ask<MobfieldDeadReturnResponse>(new MobfieldDeadReturnRequest(isHome)).result;
}
