using Equip;
using GELM;

// Rule: every action that is offered works in some case. A button must not be shown for an item if it always refuses the item, whatever the
// item's level and the owner's materials.
public sealed partial class EverydayLife
{
    void Improve()
    {
        var level = Mine.Level;
        GrowTo(30);
        try
        {
            WithMaterials(() => TryOffers(Pick(Gear)));
        }
        finally
        {
            Mine.Level = level;
            OnServer?.ShowStatus();
        }
    }

    /// <summary>
    /// Tries all ways to improve an item: when it is new, half developed and fully developed. If the refusal is the same each time, the
    /// offered action never works.
    /// </summary>
    void TryOffers(ItemElement kind)
    {
        Note(kind.jpName);
        var thing = Server.Items.Add(new() { Owner = Mine.No, Place = (int)InventoryType.BAG, No = kind.itemNo });
        Net.SendPacket(new EquipPutOnRequestPacket(thing.Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Pass(1);
        var answers = new List<(string offer, string? refusal)>();
        foreach (var part in (float[])[0, 0.5f, 1])
        {
            thing = Server.Items.Find(Mine, thing.Uid)!;
            thing.Level = Math.Max((int)(part * kind.upgMaxLv), 1);
            thing.Arousals = (int)(part * EquipArousalUtil.GetMaxCount(kind));
            Server.Items.Save(thing);
            var row = OpenThings().itemList.GetItem(thing.Uid);
            var bag = Scenes.FindComponent<ItemBagController>()!;
            foreach (var way in bag.GrowthOf(row).SelectMany(ways => ways))
            {
                var told = Messages.Count;
                var work = bag.StartTask(bag.ExecuteUpgradeCommand([way], row));
                Pass(1.5);
                answers.Add((StringTable.GetStringTable(way.Text), work.IsDone && Messages.Count > told ? Messages[told] : null));
                for (var end = Clock.Now + 10; !work.IsDone && Clock.Now < end;)
                    Leave();
            }
            for (var end = Clock.Now + 10; !IsFree && Clock.Now < end;)
                Leave();
        }
        foreach (var offer in answers.GroupBy(answer => answer.offer, answer => answer.refusal).Where(offer => offer.Count() > 1 && offer.Distinct().Count() == 1 && offer.First() is not null))
            Fault("What is offered works", $"'{offer.Key}' is there for {kind.jpName} and never does anything but say: {offer.First()!.ReplaceLineEndings(" ")}");
    }
}
