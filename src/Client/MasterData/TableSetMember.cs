/// <summary>A table or a record that may ask the other tables of its own set: the server's are not the client's.</summary>
public abstract class TableSetMember
{
    /// <summary>What is made outside of any set belongs to the client's.</summary>
    public GlobalResources tables { get => field ?? GlobalResources.instance; internal set; }
}
