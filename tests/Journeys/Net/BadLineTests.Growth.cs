/*
 * Lists the ways to improve a blade as exchanges with the server, and prepares the items that they
 * need. Each entry pairs the class of the expected response with a function that starts the
 * exchange and calls back when it is answered. StockForGrowth has to run before an entry starts,
 * because the entries look up the worn blade, its twin and the materials at that moment. StateOf
 * turns a blade into text, so that two states can be compared.
 */
using static CreatinRequest;

// What is done to the own blade: it grows once, and is paid for once.
public sealed partial class BadLineTests
{
    const int Blade = 2010011, Thread = 4030011, Thimble = 4010061, LampDust = 4010031, KiteTail = 4010071, RiftStone = 4030021, Crystal = 4030031, NightThread = 4030051,
        Echo = 4030061, Eyelet = 4041011, Pearl = 1042011, TideStone = 1043012;

    /// <summary>
    /// The functions receive the test as a parameter because the table is static, while the items
    /// belong to one test instance.
    /// </summary>
    static readonly Dictionary<string, (Type reply, Func<BadLineTests, Action, TaskHandle> start)> Improvements = new()
    {
        ["into a better blade"] = (typeof(ItemBuildup2Respons), (test, done) => CommonApi.BuildupItem2Start(_ => done(), test.Worn.Uid, [test.Pile(Thread)], [2])),
        ["into another blade"] = (typeof(CreationResponsePacket), (test, done) =>
            CommonApi.CreationStart(_ => done(), CreationMode.Evolution, 201, [test.Worn.Uid, test.Pile(Thimble), test.Pile(LampDust)], null)),
        ["into an awakened blade"] = (typeof(BuildArosalResponse), (test, done) =>
            CommonApi.BuildArosalStart((_, _) => done(), test.Worn.Uid, test.Twin.Uid, [new(test.Pile(Crystal), 2)], [new(test.Pile(RiftStone), 2)], [])),
        ["into a refined blade"] = (typeof(ItemRefineUpResponsePacket), (test, done) =>
            CommonApi.RefineUpItemStart(_ => done(), test.Worn.Uid, [new(test.Pile(Thimble), 3)])),
        ["past the last level"] = (typeof(ItemLimitOverBuildUpResponsePacket), (test, done) =>
            CommonApi.LimitOverBuildupItemStart(_ => done(), test.Worn.Uid, [new(test.Pile(NightThread), 2)])),
        ["into an echo's place"] = (typeof(MateriaOptionInheritResponse), (test, done) =>
            CommonApi.MateriaOptionInheritStart(_ => done(), test.Worn.Uid, test.Pile(Echo))),
        ["into an open slot"] = (typeof(WeaponSlotInstallingResponse), (test, done) => CommonApi.WeaponSlotInstalling(_ => done(), test.Worn.Uid, Pearl, 0)),
        ["out of a slot"] = (typeof(WeaponSlotInstallingResponse), (test, done) => CommonApi.WeaponSlotUninstalling(_ => done(), test.Twin.Uid, Pearl, Eyelet, 0)),
        ["into an element"] = (typeof(WeaponElementAddResponse), (test, done) => CommonApi.WeaponElementAdd(_ => done(), test.Worn.Uid, TideStone)),
        ["against beasts"] = (typeof(ItemTypeEnhancesResponse), (test, done) => CommonApi.ItemTypeEnhances(_ => done(), test.Worn.Uid, 1)),
    };

    Item Worn => server.Items.Find(Player.Character, Player.Character.Worn[EquipListResponsePacket.EquipParts.Right])!;
    /// <summary>
    /// Excludes the worn blade by its Uid, since both have the same item number.
    /// </summary>
    Item Twin => In(InventoryType.BAG).Find(item => item.No == Blade && item.Uid != Worn.Uid)!;

    /// <summary>Makes the worn blade what it was, and lays everything beside it that improves it.</summary>
    void StockForGrowth()
    {
        // Saving a new object under the old Uid drops all growth that is not listed here, while
        // the same owner and place keep the blade worn.
        server.Items.Save(new() { Uid = Worn.Uid, Owner = Worn.Owner, Place = Worn.Place, No = Blade, Level = 5, Arousals = 1, OpenSlots = 1 });
        // A single blade makes the twin unambiguous. The other materials come in nines, which
        // covers the largest amount used above, three thimbles.
        foreach (var item in new[] { Blade, Thread, Thimble, LampDust, KiteTail, RiftStone, Crystal, NightThread, Echo, Eyelet, Pearl, TideStone })
            Bag.Add(server, Player.Character, InventoryType.BAG, server.Tables.itemData.Find(item)!, item is Blade or Echo ? 1 : 9);
        var twin = Twin;
        (twin.Level, twin.OpenSlots, twin.Slots) = (5, 1, [new(Pearl)]);
        // The changes are made on the item itself, so they have to be saved like those of the worn
        // blade.
        server.Items.Save(twin);
    }

    static string StateOf(Item item) =>
        $"{item.No} {item.Level} {item.Exp} {item.Arousals} {item.RefineLevel} {item.LimitOverLevel} {item.LimitOverExp} {item.ElementItem} {item.Race} "
        + $"{string.Join(',', item.Slots.Select(content => content?.No))} {string.Join(',', item.Options)}";
}
