namespace ContentTool.Build;

/// <summary>One step of the content build. It runs only if its inputs or the tool have changed.</summary>
public interface IContentStep
{
    string Name { get; }

    /// <summary>Files and folders that the step reads, relative to the content folder. Missing ones count as empty.</summary>
    IReadOnlyList<string> Inputs { get; }

    /// <summary>
    /// Classes outside the content tool and the client on which the result depends. The step runs again if their code changes.
    /// </summary>
    IReadOnlyList<Type> Code => [];

    /// <summary>Files and folders that the step writes, relative to the output folder.</summary>
    IReadOnlyList<string> Outputs { get; }

    /// <summary>
    /// Writes the output files and reports faults in the input files. The same input must always give exactly the same bytes.
    /// </summary>
    void Run(StepContext context);
}
