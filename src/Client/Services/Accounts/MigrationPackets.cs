/// <summary>Asks the server to move the data of another publisher account to this one.</summary>
public sealed class MigrationRequest(string migration_code, string src_dravono_id) : RequestPacket
{
    public string migration_code = migration_code, src_dravono_id = src_dravono_id;

    public override void Body(Codec c)
    {
        c.Str8(ref migration_code);
        c.Str8(ref src_dravono_id);
    }
}

public sealed class MigrationResponse : ResultResponsePacket;
