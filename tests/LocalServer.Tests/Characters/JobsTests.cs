using static ServerApiResult;

namespace LocalServer;

public sealed class JobsTests
{
    const int Novice = 1, Blade = 2, Skyarcher = 3, Threadmage = 4, Unknown = 99, AnvilBlow = 201;

    [Fact]
    public void JobCanBeTakenFromRequiredLevelAndIsSaved()
    {
        using var running = new RunningServer(isGame: true);
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"), channel: 1);
        var character = running.Server.World.Players.Single().Character;
        ServerApiResult Take(int job) => peer.Ask<JobChangeRespons>(new JobChangeRequest(job)).result;

        character.Level = 4;
        character.JobExp = 70;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_LV, Take(Blade));
        character.Level = 5;
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Take(Unknown));
        Assert.Equal(GAMEAPIRESULT_OK, Take(Blade));
        Assert.Equal((Blade, 70), (character.Job, character.JobExp));
        Assert.Contains(AnvilBlow, running.Server.Skills.Learned(character));

        // Job experience is counted separately for each job.
        character.JobExp = 30;
        Assert.Equal(GAMEAPIRESULT_OK, Take(Skyarcher));
        Assert.Equal(GAMEAPIRESULT_OK, Take(Blade));
        Assert.Equal(30, character.JobExp);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(Novice));
        character.Level = running.Server.Tables.constData.reJobChangeLv + 1;
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(Skyarcher));

        running.Kill();
        using var again = Peer.SignedIn(running, peer.Account);
        Assert.Equal(Blade, Assert.Single(again.Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inCharaInfo!).inJobNo);
    }

    [Fact]
    public void NewJobGivesItsStartingWeaponOnlyOnce()
    {
        const int staff = 2010041;
        using var running = new RunningServer(isGame: true);
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"), channel: 1);
        var player = running.Server.World.Players.Single();
        player.Character.Level = 5;

        Take(Threadmage, Skyarcher, Threadmage);
        Assert.Equal(staff, Held()?.No);
        Assert.Empty(player.Bag.Free(staff));

        // A character that returns to an earlier job gets that job's weapon back into its hand, even if the weapon has been improved since.
        var own = Held()!;
        own.Level = 4;
        running.Server.Items.Save(own);
        Take(Skyarcher, Threadmage);
        Assert.Equal(own.Uid, Held()?.Uid);

        void Take(params int[] jobs) =>
            Assert.All(jobs, job => Assert.Equal(GAMEAPIRESULT_OK, peer.Ask<JobChangeRespons>(new JobChangeRequest(job)).result));

        Item? Held() => running.Server.Items.Find(player.Character, player.Character.Worn.GetValueOrDefault(EquipListResponsePacket.EquipParts.Right));
    }

    [Fact]
    public void JobChangeRemovesUnusableWeaponsFromBothHands()
    {
        const int tidecutter = 2010012, leafBlade = 2010011;
        using var running = new RunningServer(isGame: true);
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"), channel: 1);
        var player = running.Server.World.Players.Single();
        (player.Character.Level, player.Character.Job) = (6, Blade);
        // Marks the job as already unlocked, because characters get a free bow only when they first take this job.
        player.Character.Jobs[Skyarcher] = new() { IsOpen = true };
        player.Bag.Add(running.Server.Tables.itemData.Find(tidecutter)!, 1);
        PutOn(player.Bag.Free(tidecutter)[0], EquipPutOnRequestPacket.EquipPoint.RightWeapon);
        PutOn(player.Bag.Free(leafBlade)[0], EquipPutOnRequestPacket.EquipPoint.LeftWeapon);
        Assert.Equal(2, Hands());
        Assert.Equal(GAMEAPIRESULT_OK, peer.Ask<JobChangeRespons>(new JobChangeRequest(Skyarcher)).result);
        Assert.Equal(0, Hands());

        void PutOn(Item item, EquipPutOnRequestPacket.EquipPoint hand) => peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(item.Uid, hand, 0));

        int Hands() => player.Character.Worn.Keys.Count(part => part is EquipListResponsePacket.EquipParts.Right or EquipListResponsePacket.EquipParts.Left);
    }

    [Fact]
    public void JobChangeRemovesDaggerThatNewJobCannotHoldInLeftHand()
    {
        const int moonblade = 52, loomwarden = 62, dagger = 2010021, leafBlade = 2010011;
        using var running = new RunningServer(isGame: true);
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"), channel: 1);
        var player = running.Server.World.Players.Single();
        (player.Character.Level, player.Character.Job) = (30, moonblade);
        player.Character.Jobs[loomwarden] = new() { IsOpen = true };
        player.Bag.Add(running.Server.Tables.itemData.Find(dagger)!, 1);
        Assert.Equal(PacketResult.PACKET_RES_OK, PutInTheLeftHand(dagger));
        // The character's only sword is already in the right hand, so it cannot be put into the left hand as well.
        Assert.Equal(PacketResult.PACKET_RES_NG, PutInTheLeftHand(leafBlade));
        var change = peer.Ask<JobChangeRespons>(new JobChangeRequest(loomwarden));
        Assert.Equal((GAMEAPIRESULT_OK, 1), (change.result, change.takeOff));
        Assert.Equal(leafBlade, Equipping.Worn(player.Character, EquipListResponsePacket.EquipParts.Right, running.Server)?.itemNo);
        Assert.False(player.Character.Worn.ContainsKey(EquipListResponsePacket.EquipParts.Left));

        PacketResult PutInTheLeftHand(int item) => peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(
            running.Server.Items.In((int)InventoryType.BAG, player.Character).Find(own => own.No == item)!.Uid, EquipPutOnRequestPacket.EquipPoint.LeftWeapon, 0)).inResult;
    }

    [Fact]
    public void AdvancedJobCostsMaterialsAndMasteredJobKeepsOneSkill()
    {
        const int Shearblade = 12, Stormblade = 22, Kitearcher = 13, Shears = 301, LooseSeam = 302, Pinking = 303, OpenHem = 3825,
            WarmShard = 4010081, LostWool = 4010021, EmberHeart = 4010041;
        using var running = new RunningServer(isGame: true);
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"), channel: 1);
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Fern"), channel: 1);
        other.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == peer.Entry.inSeatNumber);
        var player = running.Server.World.Players.Single(player => player.Character.Name == "Rowan");
        var character = player.Character;
        character.Job = Blade;
        character.Level = 12;
        character.JobExp = 1499;

        Assert.Equal(GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP, Open(Blade));
        character.JobExp = 1600;
        Assert.Equal(GAMEAPIRESULT_OK, Open(Blade));
        Assert.Equal(100, character.JobExp);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(Shearblade));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Open(Kitearcher));
        Give(WarmShard, 8);
        Give(LostWool, 19);
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Open(Shearblade));
        Assert.Equal((8, 19), (Count(WarmShard), Count(LostWool)));
        Give(LostWool, 2);
        Assert.Equal(GAMEAPIRESULT_OK, Open(Shearblade));
        Assert.Equal((0, 1), (Count(WarmShard), Count(LostWool)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Open(Shearblade));
        Assert.Equal(GAMEAPIRESULT_OK, Take(Shearblade));
        other.Wait<ChrInfoResponsePacket>(news => news.inSeatNumber == peer.Entry.inSeatNumber && news.inProfession == Shearblade);

        character.Skills.AddRange([Shears, OpenHem, LooseSeam]);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Keep(Shears));
        character.Level = 15;
        Give(EmberHeart, 5);
        Give(LostWool, 40);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Open(Stormblade));
        character.Skills.Add(Pinking);
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Keep(AnvilBlow));
        Assert.Equal(GAMEAPIRESULT_OK, Keep(Shears));
        Assert.Equal(GAMEAPIRESULT_OK, Open(Stormblade));
        Assert.Equal(GAMEAPIRESULT_OK, Take(Stormblade));
        var mastered = peer.Ask<JobStrageRespons>(new JobStrageRequest()).infoS!.Single(job => job.job_no == Shearblade);
        Assert.Equal((true, Shears), (mastered.is_skill_complete, mastered.master_skillitem_no));
        Assert.True(running.Server.Skills.IsAtHand(character, Shears));

        ServerApiResult Open(int job) => (ServerApiResult)int.Parse(peer.Ask("LiberationJob", job));
        ServerApiResult Take(int job) => peer.Ask<JobChangeRespons>(new JobChangeRequest(job)).result;
        ServerApiResult Keep(int skill) => peer.Ask<JobModifyResponse>(new JobModifyRequest(Shearblade, skill)).result;
        void Give(int item, int count) => player.Bag.Add(running.Server.Tables.itemData.Find(item)!, count);
        int Count(int item) => player.Bag.Free(item).Sum(pile => pile.Count);
    }

    [Theory]
    [InlineData(Blade, 12, 22, 42, 52, 62)]
    [InlineData(Skyarcher, 13, 23, 43, 53, 63)]
    [InlineData(Threadmage, 14, 24, 44, 54, 64)]
    public void EveryJobCanAdvanceToLastJobWithSkillTree(params int[] line)
    {
        using var running = new RunningServer(isGame: true);
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"), channel: 1);
        var player = running.Server.World.Players.Single();
        var tables = running.Server.Tables;
        var skills = running.Server.Skills;
        var character = player.Character;
        character.Level = 5;
        Assert.Equal(GAMEAPIRESULT_OK, Take(line[0]));
        character.Level = 12;
        character.JobExp = 1500;
        Assert.Equal(GAMEAPIRESULT_OK, Open(line[0]));
        foreach (var job in line[1..])
        {
            var setting = tables.secondFeatureSettingData.Find(job)!;
            foreach (var (item, count) in setting.unlockItemDict)
                player.Bag.Add(tables.itemData.Find(item)!, count);
            character.Level = setting.unlockLevel - 1;
            Assert.Equal(GAMEAPIRESULT_TOO_LOW_LV, Open(job));
            character.Level = setting.unlockLevel;
            if (setting.needMasterJobIDList.Count > 0)
            {
                Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Open(job));
                character.Skills.AddRange(skills.LevelsOf(character.Job).Except(character.Skills));
            }
            Assert.Equal(GAMEAPIRESULT_OK, Open(job));
            character.JobExp = 700;
            Assert.Equal(GAMEAPIRESULT_OK, Take(job));
            // Normally each job keeps its job experience. From the fourth job on the character cannot return to earlier jobs, so their
            // remaining experience is transferred.
            Assert.Equal(job < line[3] ? 0 : job == line[3] ? 2100 : 700, character.JobExp);
            Assert.All(setting.unlockItemDict.Keys, item => Assert.Empty(player.Bag.Free(item)));
        }
        Assert.Contains(tables.skillTreeNodeList.Find(line[^1])[0].skillItemNo, skills.AtHand(character));

        ServerApiResult Open(int job) => (ServerApiResult)int.Parse(peer.Ask("LiberationJob", job));
        ServerApiResult Take(int job) => peer.Ask<JobChangeRespons>(new JobChangeRequest(job)).result;
    }

    [Fact]
    public void AdvancedJobsCanWearAllEquipmentOfTheirFirstJob()
    {
        using var running = new RunningServer(isGame: true);
        var tables = running.Server.Tables;
        var lost = from item in tables.itemData.values
                   from first in tables.jobData.FindAll(job => job.jobRank == 1 && item.equipJobIds.Contains(job.id))
                   from later in tables.jobData.FindAll(job => job.jobGroupNo == first.jobGroupNo && !Equipping.IsFor(job.id, item, running.Server))
                   select $"{running.Server.Named(item)} as {running.Server.Named(later)}";
        Assert.Empty(lost);
    }
}
