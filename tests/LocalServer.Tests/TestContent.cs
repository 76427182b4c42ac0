/*
 * Builds the archive of game tables that tests give to a server. Write lists the records of each
 * table, and Add stores them as one zip entry, with FileOf turning them into bytes. The records
 * write themselves through their Fields method, and the small nested types supply records or texts
 * that the ordinary classes would not write as needed. Tests refer to the content by the
 * constants, so a changed number or position here affects their expectations.
 */
using System.IO.Compression;

namespace LocalServer;

/// <summary>Small game data for tests: two maps connected by a portal, and one kind of monster.</summary>
static class TestContent
{
    /// <summary>
    /// Despite the name, this map has no field type set; the one with FieldType.Lobby is Meadow.
    /// </summary>
    public const int Lobby = 10001;
    public const int Meadow = 10010;
    public const int Peak = 10020;

    /// <summary>Map from which clients return to the map where they were before.</summary>
    public const int Reception = 1001;

    /// <summary>Map that exists only as private copies.</summary>
    public const int Hall = 30001;

    public const int Monster = 7;
    public const int Sword = 500;
    public const int Apple = 501;

    /// <summary>ID of the item that summons a mount. The mount has the same ID.</summary>
    public const int Bell = 502;

    /// <summary>
    /// The opposite point (-20, 0, 0) on the same map holds the portal to Peak.
    /// </summary>
    public static readonly Vector3 Portal = new(20, 0, 0);

    /// <summary>Position of a portal that leads to <see cref="Arrival"/> on the same map.</summary>
    public static readonly Vector3 Lift = new(0, 0, 30);
    public static readonly Vector3 Arrival = new(5, 1, 5);

    public static void Write(string folder)
    {
        // Create mode throws if the archive already exists, so this can be called once per folder.
        // The archive is complete only when it is disposed at the end of the method.
        using var zip = ZipFile.Open(Path.Combine(folder, TableArchive.Name), ZipArchiveMode.Create);
        // Capacities of 2 let a test fill a map with two players, and Peak asks for level 30, so
        // that refusals can be tested.
        Add(zip, "Fields", new FieldData(),
            new FieldElement { field_no = Lobby, capacity = 2, mount_available = true },
            new FieldElement { field_no = Meadow, capacity = 50, field_type = FieldType.Lobby },
            new FieldElement { field_no = Reception, capacity = 2 },
            new FieldElement { field_no = Hall, capacity = 2 },
            new FieldElement { field_no = Peak, capacity = 50, limitLevelMin = 30 });
        // Entrance 3 of Meadow is the target of the first portal below (to_spwan_no = 3), so
        // whoever takes it arrives at (5, 1, 5) with angle 90.
        Add(zip, "FieldEntrances", new FieldEntranceData(),
            new FieldEntranceElement { field_no = Lobby, position_x = 1 },
            new FieldEntranceElement { field_no = Hall, field_entrance_no = 1, position_x = -10 },
            new FieldEntranceElement { field_no = Hall, field_entrance_no = 2, position_x = 10 },
            new FieldEntranceElement { field_no = Meadow, field_entrance_no = 3, position_x = Arrival.X, position_y = Arrival.Y, position_z = Arrival.Z, angle = 90 });
        // The last portal names a position but no map, which makes it a jump within Lobby. The one
        // in Reception reacts at distance 10, the others at 1.
        Add(zip, "FieldPortals", new FieldPortalData(),
            new FieldPortalElement { field_no = Lobby, position = Portal, to_field_no = Meadow, to_spwan_no = 3, collided_dist = 1 },
            new FieldPortalElement { field_no = Reception, position = Portal, to_field_no = Lobby, collided_dist = 10 },
            new FieldPortalElement { field_no = Lobby, position = -Portal, to_field_no = Peak, collided_dist = 1 },
            new FieldPortalElement { field_no = Lobby, position = Lift, to_position = Arrival, collided_dist = 1 });
        Add(zip, "FieldSpecials", new FieldSpecialData(),
            new FieldSpecialElement { fieldId = Reception, type_name = nameof(FieldSpecialElement.SystemFieldQueDunReception) });
        Add(zip, "NPCs", new NPCData(),
            new NPCElement { npcNo = 1, name = "Delve", npcType = NPCType.QueDunTransporter, fieldNo = Meadow },
            new NPCElement { npcNo = 2, npcType = NPCType.QueDunTransporter, fieldNo = Peak });
        // The monsters belong in the square from 10 to 20 in x and z, which contains neither the
        // portals nor the arrival point.
        Add(zip, "FieldMonsters", new FieldMonsterData(),
            new FieldMonsterElement { field_no = Meadow, monster_no = Monster, respawn_begin = new(10, 0, 10), respawn_end = new(20, 0, 20), dungeonSpownCount = 3 });
        Add(zip, "Monsters", new MonsterData(), new MonsterElement { monster_no = Monster, level_no = 4, status_mhp = 50 });
        // Only the first transport has a price. The second leads to the map with the level limit,
        // so price and limit can be tested apart.
        Add(zip, "MainTowerTransport", new MainTowerTransportData(),
            new MainTowerTransportElement { transportId = 1, mapId = Meadow, price = 100 },
            new MainTowerTransportElement { transportId = 2, mapId = Peak },
            new MainTowerTransportElement { transportId = 3, mapId = Meadow });
        Add(zip, "Items", new ItemData(),
            new ItemElement { itemNo = Sword, itemKind = ItemElement.NewItemKind.WEAPON },
            new ItemElement { itemNo = Apple, itemKind = ItemElement.NewItemKind.USE },
            new ItemElement { itemNo = Bell, itemKind = ItemElement.NewItemKind.ARMOR, itemsubKind = ItemElement.NewItemSubKind.JEWEL, generalValue2 = Bell });
        Add(zip, "Facetypes", new CharaFacePartData(), new Look(5, isHair: false));
        Add(zip, "Hairtypes", new CharaHairPartData(), new Look(5, isHair: true));
        Add(zip, "HairRGBs", new CharaHairColorData(), new CharacterColorElement { id = 3 });
        Add(zip, "SkinRGBs", new CharaSkinColorData(), new CharacterColorElement { id = 4 });
        Add(zip, "CharaCreateEquips", new CharaCreateEquips(), new Number(Sword), new Number(Apple));
        // The index writes into the collection that ConstElement has already created; it does not
        // assign a new one. The limit is stored as text.
        Add(zip, "Consts", new ConstData(), new ConstElement { const_name = "PartyMaxMember", value = { [0] = "3" } });
        Add(zip, "WordNGChats", new WordNGChatData(), new WordNGChatElement { NGWord = "rude" });
    }

    static void Add(ZipArchive zip, string name, DataAbstract table, params ITableRecord[] records)
    {
        // A zip archive in Create mode allows one open entry at a time, so the stream must be
        // closed before the next call, which happens when this method returns.
        using var entry = zip.CreateEntry(name + ".bytes").Open();
        entry.Write(FileOf(table, records));
    }

    /// <summary>Returns the bytes of a table file with these records.</summary>
    public static byte[] FileOf(DataAbstract table, params ITableRecord[] records) => TableFile.Write([.. records.Select(record =>
    {
        // Every record gets a writer of its own, because TableFile.Write expects the bytes record
        // by record.
        using var writer = new BinaryStreamWriter();
        record.Fields(new Writer(table, writer));
        return writer.ToBytes();
    })]);

    /// <summary>
    /// A record that consists of a single 32-bit number. The value is passed by reference because
    /// Fields serves for reading as well as writing.
    /// </summary>
    sealed class Number(int value) : ITableRecord
    {
        public void Fields(RecordCodec c) => c.I32(ref value);
    }

    /// <summary>Table record of a face or hairstyle for female characters.</summary>
    sealed class Look(int id, bool isHair) : ITableRecord
    {
        public void Fields(RecordCodec c)
        {
            // The ID takes 16 bits for hair but 8 for a face, so a face ID must not exceed 255.
            // The remaining fields are the same and follow directly after it.
            if (isHair)
                c.I16(ref id);
            else
                c.U8(ref id);
            new CharacterPartElement { sex = 1 }.Fields(c);
        }
    }

    /// <summary>Writes null texts as empty ones, because some records keep only the parsed value of a text.</summary>
    sealed class Writer(DataAbstract table, BinaryStreamWriter writer) : RecordWriter(table, writer)
    {
        protected override string Text(string? value, bool isLong, string? refersTo, string name) => base.Text(value ?? "", isLong, refersTo, name);
    }
}
