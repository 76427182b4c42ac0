namespace ContentTool.Build;

/// <summary>One part of the build. It runs only when its inputs or the tool have changed.</summary>
public interface IContentStep
{
    string Name { get; }

    /// <summary>Files and folders below the content folder that the step reads. Missing ones count as empty.</summary>
    IReadOnlyList<string> Inputs { get; }

    /// <summary>Classes of other projects than the tool and the client whose change may change the result.</summary>
    IReadOnlyList<Type> Code => [];

    /// <summary>Files and folders below the output folder that the step writes.</summary>
    IReadOnlyList<string> Outputs { get; }

    /// <summary>Writes the outputs, which are the same bytes for the same inputs, and reports the faults of the inputs.</summary>
    void Run(StepContext context);
}
