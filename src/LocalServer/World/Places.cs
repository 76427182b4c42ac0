namespace LocalServer;

/// <summary>A place at which characters arrive.</summary>
public readonly record struct Place(int Field, int Entrance, Vector3 Position, float Yaw)
{
    /// <summary>Puts a character there, into the field that everybody shares.</summary>
    public void Put(Character character)
    {
        character.Field = Field;
        character.Position = Position;
        character.Rotation = new(0, Yaw, 0);
        character.Copy = null;
    }
}

/// <summary>Finds places by what the tables say about them.</summary>
public static class Places
{
    const int Lobby = 10001;
    const float Farthest = 100_000;

    /// <summary>Whether these can be coordinates or angles. Nothing else may reach the database or another client.</summary>
    public static bool IsReal(Vector3 values) => Vector3.LessThanAll(Vector3.Abs(values), new(Farthest));

    /// <summary>Where new characters begin, and where those end up whose field is no more.</summary>
    public static Place Home(Server server)
    {
        var special = server.Tables.fieldSpecialData.values.Find(special => special.type_name == nameof(FieldSpecialElement.SystemFieldLoby));
        return At(server, special?.fieldId ?? Lobby, special?.entransId ?? 0);
    }

    /// <summary>Where a character returns to.</summary>
    public static Place HomeOf(Character character, Server server) =>
        IsShared(server, character.HomeField) ? At(server, character.HomeField, character.HomeEntrance) : Home(server);

    /// <summary>Where a character wakes up that was worn out: it is not far from there to where it fell.</summary>
    public static Place TownOf(Character character, Server server) =>
        IsShared(server, character.Town) ? At(server, character.Town, character.TownEntrance) : HomeOf(character, server);

    /// <summary>Where a character was before it went into a private copy.</summary>
    public static Place Before(Character character, Server server) =>
        character.Before is { } place && IsShared(server, place.Field) ? place : HomeOf(character, server);

    /// <summary>An entrance of a field, or its first one when it lacks that.</summary>
    public static Place At(Server server, int field, int entrance)
    {
        var entrances = server.Tables.fieldEntranceData;
        var found = entrances.Find(field, entrance) ?? entrances.FindMapNoList(field).FirstOrDefault();
        if (found is null)
            return new(field, entrance, default, 0);
        // Rows are written from above. Nobody should wait below the ground.
        var place = found.position;
        var map = server.Tables.fieldData.Find(field)?.landscape;
        if (map is not null && server.World.Grounds.Of(map)?.Heights.At(place.X, place.Z) is { } height)
            place.Y = Math.Max(place.Y, height);
        return new(field, found.field_entrance_no, place, found.angle);
    }

    /// <summary>Somewhere within a few steps of a place, or at the entrance if nobody can stand there.</summary>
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

    /// <summary>The entrance that is nearest to a place in a field.</summary>
    public static int Nearest(Server server, int field, Vector3 position) =>
        server.Tables.fieldEntranceData.FindMapNoList(field).MinBy(entrance => Vector3.DistanceSquared(entrance.position, position))?.field_entrance_no ?? 0;

    /// <summary>Whether there is such a field for everybody.</summary>
    public static bool IsShared(Server server, int field) => field < Copies.FirstField && Exists(server, field);

    public static bool Exists(Server server, int field) => server.Tables.fieldData.Find(field) is not null;
}
