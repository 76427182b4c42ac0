/// <summary>Base class for tables and records that use other tables of the same set, since client and server each have their own.</summary>
public abstract class TableSetMember
{
    /// <summary>Set of tables to which this one belongs. Objects that were created outside any set use that of the client.</summary>
    public GlobalResources tables { get => field ?? GlobalResources.instance; internal set; }
}
