public partial class CommonApi
{
    /// <summary>Moves the data of another publisher account to this one. Players of this game use a transfer code instead.</summary>
    public static TaskHandle MigrationStart(Action<ServerApiResult> dst, string migration_code, string src_dravono_id) =>
        Ask<MigrationResponse>(dst, new MigrationRequest(migration_code, src_dravono_id));
}
