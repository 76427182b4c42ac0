/// <summary>
/// Base class for tables and records that refer to other tables of the same set. Client and server each have their own set.
/// </summary>
public abstract class TableSetMember
{
    /// <summary>Set of tables to which this object belongs. Objects that were created outside any set use the client's tables.</summary>
    public GlobalResources tables { get => field ?? GlobalResources.instance; internal set; }
}
