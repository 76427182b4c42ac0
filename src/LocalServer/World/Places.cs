namespace LocalServer;

/// <summary>A place at which characters arrive.</summary>
public readonly record struct Place(int Field, int Entrance, Vector3 Position, float Yaw)
{
    /// <summary>Places a character there, in the public field.</summary>
    public void Put(Character character)
    {
        character.Field = Field;
        character.Position = Position;
        character.Rotation = new(0, Yaw, 0);
        character.Copy = null;
    }
}

/// <summary>Finds special places of the world with the help of the tables.</summary>
public static class Places
{
    const int Lobby = 10001;
    const float Farthest = 100_000;

    /// <summary>
    /// Whether numbers from a client can be coordinates or angles. All others are refused, so that they reach neither the database nor
    /// other clients.
    /// </summary>
    public static bool IsReal(Vector3 values) => Vector3.LessThanAll(Vector3.Abs(values), new(Farthest));

    /// <summary>Place where new characters begin, and those whose field does not exist any more.</summary>
    public static Place Home(Server server)
    {
        var special = server.Tables.fieldSpecialData.values.Find(special => special.type_name == nameof(FieldSpecialElement.SystemFieldLoby));
        return At(server, special?.fieldId ?? Lobby, special?.entransId ?? 0);
    }

    /// <summary>Place that a character has chosen as its home.</summary>
    public static Place HomeOf(Character character, Server server) =>
        IsShared(server, character.HomeField) ? At(server, character.HomeField, character.HomeEntrance) : Home(server);

    /// <summary>Place in the last town of a character, where it wakes up after a fall.</summary>
    public static Place TownOf(Character character, Server server) =>
        IsShared(server, character.Town) ? At(server, character.Town, character.TownEntrance) : HomeOf(character, server);

    /// <summary>Place of a character before it entered a private copy.</summary>
    public static Place Before(Character character, Server server) =>
        character.Before is { } place && IsShared(server, place.Field) ? place : HomeOf(character, server);

    /// <summary>An entrance of a field, or its first one if there is none with this number.</summary>
    public static Place At(Server server, int field, int entrance)
    {
        var entrances = server.Tables.fieldEntranceData;
        var found = entrances.Find(field, entrance) ?? entrances.FindMapNoList(field).FirstOrDefault();
        if (found is null)
            return new(field, entrance, default, 0);
        // Heights in the tables are not exact, so the place is moved to the ground of the map.
        var place = found.position;
        var map = server.Tables.fieldData.Find(field)?.landscape;
        if (map is not null && server.World.Grounds.Of(map)?.Heights.At(place.X, place.Z) is { } height)
            place.Y = Math.Max(place.Y, height);
        return new(field, found.field_entrance_no, place, found.angle);
    }

    /// <summary>A random place a few steps from a point, or the entrance if nobody can stand there.</summary>
    public static Place Around(Server server, int field, int channel, Vector3 centre)
    {
        const float radius = 5;
        const int tries = 20;
        var ground = server.World.At(field, channel);
        for (var i = 0; i < tries; i++)
        {
            var yaw = 360 * server.Random.NextSingle();
            var place = ground.OnGround(centre + Vector3.Transform(Vector3.UnitZ * radius * server.Random.NextSingle(), Angles.Yaw(yaw)));
            if (ground.IsFree(place))
                return new(field, 0, place, Angles.Turn(yaw + 180));
        }
        return At(server, field, 0);
    }

    /// <summary>Number of the entrance that is nearest to a place.</summary>
    public static int Nearest(Server server, int field, Vector3 position) =>
        server.Tables.fieldEntranceData.FindMapNoList(field).MinBy(entrance => Vector3.DistanceSquared(entrance.position, position))?.field_entrance_no ?? 0;

    /// <summary>Whether a public field with this number exists.</summary>
    public static bool IsShared(Server server, int field) => field < Copies.FirstField && Exists(server, field);

    public static bool Exists(Server server, int field) => server.Tables.fieldData.Find(field) is not null;
}
