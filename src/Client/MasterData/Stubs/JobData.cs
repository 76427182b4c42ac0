/// <summary>
/// Parses no jobs: Create returns false and JobElement has no fields.
/// </summary>
public sealed class JobData : DataAbstract<JobElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class JobElement;
