namespace LocalServer;

/// <summary>A position in a map at which characters arrive.</summary>
public readonly record struct Place(int Field, int Entrance, Vector3 Position, float Yaw)
{
    /// <summary>Places a character at this position, in the public map.</summary>
    public void Put(Character character)
    {
        character.Field = Field;
        character.Position = Position;
        character.Rotation = new(0, Yaw, 0);
        character.Copy = null;
    }
}

/// <summary>Finds important positions, such as town entrances, with the help of the tables.</summary>
public static class Places
{
    const int Lobby = 10001;
    const float Farthest = 100_000;

    /// <summary>
    /// Whether numbers from a client can be coordinates or angles. Impossible numbers are refused, so that they reach neither the database
    /// nor other clients.
    /// </summary>
    public static bool IsReal(Vector3 values) => Vector3.LessThanAll(Vector3.Abs(values), new(Farthest));

    /// <summary>Position at which new characters start. Also used for characters whose map no longer exists.</summary>
    public static Place Home(Server server)
    {
        var special = server.Tables.fieldSpecialData.values.Find(special => special.type_name == nameof(FieldSpecialElement.SystemFieldLoby));
        return At(server, special?.fieldId ?? Lobby, special?.entransId ?? 0);
    }

    /// <summary>Position that a character has set as its home point.</summary>
    public static Place HomeOf(Character character, Server server) =>
        IsShared(server, character.HomeField) ? At(server, character.HomeField, character.HomeEntrance) : Home(server);

    /// <summary>Position in a character's last town, where it wakes up after dying.</summary>
    public static Place TownOf(Character character, Server server) =>
        IsShared(server, character.Town) ? At(server, character.Town, character.TownEntrance) : HomeOf(character, server);

    /// <summary>Position of a character before it entered a private map copy.</summary>
    public static Place Before(Character character, Server server) =>
        character.Before is { } place && IsShared(server, place.Field) ? place : HomeOf(character, server);

    /// <summary>Position of a map's entrance. If there is no entrance with this ID, the map's first one is used.</summary>
    public static Place At(Server server, int field, int entrance)
    {
        var entrances = server.Tables.fieldEntranceData;
        var found = entrances.Find(field, entrance) ?? entrances.FindMapNoList(field).FirstOrDefault();
        if (found is null)
            return new(field, entrance, default, 0);
        // Heights in the tables are not exact, so the position is moved to the ground of the map.
        var place = found.position;
        var map = server.Tables.fieldData.Find(field)?.landscape;
        if (map is not null && server.World.Grounds.Of(map)?.Heights.At(place.X, place.Z) is { } height)
            place.Y = Math.Max(place.Y, height);
        return new(field, found.field_entrance_no, place, found.angle);
    }

    /// <summary>Returns a random position a few steps from a point, or the entrance if nobody can stand there.</summary>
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

    /// <summary>ID of the entrance nearest to a position.</summary>
    public static int Nearest(Server server, int field, Vector3 position) =>
        server.Tables.fieldEntranceData.FindMapNoList(field).MinBy(entrance => Vector3.DistanceSquared(entrance.position, position))?.field_entrance_no ?? 0;

    /// <summary>Whether a public map with this ID exists.</summary>
    public static bool IsShared(Server server, int field) => field < FieldElement.FirstPrivateNo && Exists(server, field);

    public static bool Exists(Server server, int field) => server.Tables.fieldData.Find(field) is not null;
}
