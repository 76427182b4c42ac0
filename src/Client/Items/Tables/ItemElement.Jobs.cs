public partial class ItemElement
{
    const int Novice = 1;

    int[]? _equipJobTreeIds;

    /// <summary>The jobs that may wear it, with those that follow on them. All jobs follow on the novice, which opens none.</summary>
    public int[] equipJobTreeIds => _equipJobTreeIds ??= [.. equipJobIds.SelectMany(id => id == Novice
        ? [id]
        : tables.jobData.FindAll(job => job.formerJobId == id).Select(job => job.id).Prepend(id))];

    public bool CheckEquipJobAllTree(int jobID) => equipJobTreeIds.Contains(jobID) && !ignoreEquipJobIds.Contains(jobID);

    /// <summary>The same where an item that names no jobs is for all.</summary>
    public bool IsForJob(int jobID) => isAvatar || (equipJobIds.Length == 0 ? !ignoreEquipJobIds.Contains(jobID) : CheckEquipJobAllTree(jobID));

    public bool isForOwnJob => PlayerController.inst is not { playerStatus: { } status } || IsForJob(status.featureNo);

    /// <summary>Whether the own character is of a job that may wear it, and old enough.</summary>
    public bool isForOwnCharacter => isForOwnJob && (PlayerController.inst is not { playerStatus: { } status } || status.level >= equipLv);
}
