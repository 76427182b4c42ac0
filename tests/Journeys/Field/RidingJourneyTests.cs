/*
 * Checks mounting, riding and dismounting, from the refusal in town to a map change in the middle
 * of mounting. PutOn first places a mount's key item in the server's bag and then equips it
 * through a real request. The mount is started either with MountExec, whose task Exchange waits
 * for, or with UseMount, which works like the player's own action. The results are read from the
 * client's controller.
 */
using GELM;
using static EquipPutOnRequestPacket;

public sealed class RidingJourneyTests : FieldJourney
{
    const int Meadow = 10101, Bell = 3050011;

    [Fact]
    public void MountCarriesPlayerOnlyOutsideTown()
    {
        EnterField();
        PutOn(Bell);
        Exchange(MountExec.MountStart(null));
        Assert.False(Own.isMounted);
        // Exactly one message: the refusal. Single would also fail if entering the field or
        // putting on the bell had already produced one.
        Assert.Single(Messages);

        CommonApi.MapChange(Meadow);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Exchange(MountExec.MountStart(null));
        Until(() => Own.mountParam?.playerObject?.Get<Animator>() is { } rider && rider.IsPlayingClip("cm_ride"), "a rider");
        var start = Own.Transform.Position;
        Input.SetKey(KeyCode.W, true);
        Until(() => Vector3.Distance(start, Own.Transform.Position) > 2, "a ride", seconds: 5);
        Input.SetKey(KeyCode.W, false);
        Exchange(MountExec.MountEnd(null, null));
        Until(() => !Own.isMounted, "solid ground");
    }

    [Fact]
    public void DifferentMountsCanBeUsedOneAfterAnother()
    {
        EnterField();
        OnServer!.Character.Level = 30;
        CommonApi.MapChange(Meadow);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        var bag = UIManager.inst.mainUI!.gameObject!.GetAllBelow<MainMenuButton>().Find(button => button.menuType == MainMenuExec.UIManagerKind.ITEM_BAG)!;
        // Takes the keys from the item table, so a mount key added there is tested without a
        // change here.
        foreach (var key in Server.Tables.itemData.values.Where(item => item.isMountKeyItem).ToArray())
        {
            PutOn(key.itemNo);
            // A mount cannot follow the last one at once. Waiting for the end of the cooldown
            // keeps this pause from being taken for a failure.
            Until(() => Clock.Now > Own.mountCoolEndTime, "the end of a short rest", seconds: 10);
            // The same call mounts and dismounts, depending on the current state, so it must come
            // in pairs.
            Own.UseMount();
            Until(() => Own.isMounted, key.jpName, seconds: 10);
            Own.UseMount();
            Until(() => !Own.isMounted, $"solid ground after {key.jpName}");
            Assert.True(bag.buttonEnable);
        }
    }

    [Fact]
    public void RiderIsToldToDismountInsteadOfAttackingClickedMonster()
    {
        EnterField();
        PutOn(Bell);
        CommonApi.MapChange(Meadow);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Exchange(MountExec.MountStart(null));
        Until(() => Own.isMounted && SceneManager.mobManager.spownMonsterList.Count > 0, "a rider and a monster");
        Settle();
        // Measured after the character has settled. If the tap made it walk to the monster, it
        // would be more than half a unit away a second later.
        var start = Own.Transform.Position;
        Tap(SceneManager.mobManager.spownMonsterList.MinBy(monster => Vector3.Distance(monster.Transform.Position, start))!);
        Until(() => InformTextWindow.instance.Object.GetAllBelow<Text>().Exists(line => line.Value.StartsWith("Get off your mount first.")), "the reason", seconds: 5);
        Pass(1);
        Assert.InRange(Vector3.Distance(start, Own.Transform.Position), 0, 0.5f);
    }

    [Fact]
    public void MapChangeWhileMountingDoesNotBlockPlayer()
    {
        const int town = 10001;
        EnterField();
        PutOn(Bell);
        CommonApi.MapChange(Meadow);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Settle();
        Own.UseMount();
        // A tenth of a second lets mounting begin but not finish, so the map change interrupts it.
        Pass(0.1);
        CommonApi.MapChange(town);
        Until(() => Net.channelFieldNo == town && IsPlaying, "the town");
        // If isMountAction stayed set after the interruption, the player would remain stuck in the
        // action.
        Until(() => !Own.isMountAction, "free hands", seconds: 5);
    }

    void PutOn(int key)
    {
        OnServer!.Bag.Add(Server.Tables.itemData.Find(key)!, 1);
        // The request needs the uid of the single item, not its item number, so the uid is looked
        // up after the item has been added.
        var uid = Server.Items.In((int)InventoryType.BAG, OnServer.Character).First(item => item.No == key).Uid;
        Exchange(Net.ExchangePacket<EquipPutOnResponsePacket>(null, new EquipPutOnRequestPacket(uid, EquipPoint.Auto, 0)));
    }

    /// <summary>
    /// Waits for the end of the task but ignores its result, so callers have to check the effect
    /// themselves.
    /// </summary>
    void Exchange(TaskHandle task) => Until(() => task.IsDone, "an answer");
}
