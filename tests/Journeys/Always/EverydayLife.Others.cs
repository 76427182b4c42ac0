// Rule: players who watched a change see the same as players who arrive later.
public sealed partial class EverydayLife
{
    /// <summary>Changes that a character can make to itself and that others see, such as its shape, gear or title.</summary>
    Action<Guest, Player>[] Changes =>
    [
        (_, other) => other.TakeShape(Pick(Tables.summonerTransformData.values.ToArray()).id, Server.Time + 600),
        (_, other) => other.TakeOwnShape(),
        (_, other) => Wound(other, other.Hp / 2),
        (_, other) => Growth.Lift(other),
        (friend, other) => friend.Send(new InventoryUseRequestPacket(Get(other, item => item.script.StartsWith("up", StringComparison.Ordinal)), false, 0)),
        (friend, other) => friend.Send(new EquipPutOnRequestPacket(Get(other, item => (item.isArmor || item.isWeapon) && item.equipLv <= other.Character.Level),
            EquipPutOnRequestPacket.EquipPoint.Auto, 0)),
        (friend, other) => friend.Send(new EquipPutOnRequestPacket(Get(other, item => item.isAvatar), EquipPutOnRequestPacket.EquipPoint.Auto, 0)),
        (friend, other) =>
        {
            var pets = Server.Get<LocalServer.Pets>();
            pets.Give(other.Character, Pick([21, 41, 42]));
            friend.Send(new PetChangeStateRequest(pets.Store.Of(other.Character.Account)[^1].Uid, null, 1));
        },
    ];

    long Get(Player other, Predicate<ItemElement> which) =>
        Server.Items.Add(new() { Owner = other.Character.No, Place = (int)InventoryType.BAG, No = Pick(Tables.itemData.FindAll(which)).itemNo }).Uid;

    /// <summary>
    /// Changes the friend's appearance while the player watches. Then the player goes away, comes back and compares what is visible.
    /// </summary>
    void LookAgain()
    {
        // Goes to town first if the player is in a house or a dungeon, because friends cannot follow there.
        if (Mine.Copy is not null)
            GoTo(Town);
        ShowPetsOfStrangers();
        var friend = Meet();
        Seen(friend);
        for (var n = _chance.Next(1, 4); n > 0; n--)
        {
            Pick(Changes)(friend, Server.World.Find(friend.No)!);
            Pass(2);
        }
        Pass(4);
        var before = LookOf(Seen(friend));
        var place = new Place(Me.Field.No, 0, Me.Position, 0);
        GoTo(Me.Field.No == Town ? Meadow : Town);
        Travel.Send(Me, place);
        Until(() => Net.channelFieldNo == place.Field && IsPlaying, "the friend again");
        Dictionary<string, object?> now = [];
        for (var end = Clock.Now + 10; Clock.Now < end && !before.All(part => Equals(now.GetValueOrDefault(part.Key), part.Value)); Pass(0.5))
            now = LookOf(Seen(friend));
        var different = before.Where(part => !Equals(now[part.Key], part.Value)).ToArray();
        if (different.Length > 0)
            Fault("Who stood by and who comes now see the same", string.Join(", ", different.Select(part => part.Key)),
                string.Join(", ", different.Select(part => $"{part.Key} was {part.Value} and is {now[part.Key]}")));
    }

    static Dictionary<string, object?> LookOf(FieldPlayerController other)
    {
        // Does not compare the clothes of characters that are transformed into a monster, because they are not visible.
        var isMonster = GlobalResources.instance.summonerTransformData.Find(other.transformedId) is { transformType: SummonerTransformElement.TransformType.Monster };
        var look = typeof(AvatarDisplay).GetFields().Where(part => part.FieldType == typeof(int) && !isMonster)
            .ToDictionary(part => part.Name, part => part.GetValue(other.avatarDisplay));
        look["name"] = other.playerName;
        look["guild"] = other.guildName;
        look["job"] = other.jobNo;
        look["shape"] = other.transformedId;
        look["ride"] = other.mountParam?.element.id;
        look["pet"] = other.PetCtrl?.petElement?.pet_no;
        look["pace"] = other.finalStatusMoveSpeed;
        look["size"] = other.avatarObject?.Transform.LocalScale.Y;
        look["party"] = other.isPartyMember;
        return look;
    }
}
