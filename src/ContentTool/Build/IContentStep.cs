namespace ContentTool.Build;

/// <summary>One part of the build. It runs only when its inputs or the tool have changed.</summary>
public interface IContentStep
{
    string Name { get; }

    /// <summary>Files and folders below the content folder; what does not exist counts as empty.</summary>
    IReadOnlyList<string> Inputs { get; }

    /// <summary>Classes of the programs, beside tool and client, whose change may change what the step finds.</summary>
    IReadOnlyList<Type> Code => [];

    /// <summary>Files and folders below the output folder that are there once the step has run.</summary>
    IReadOnlyList<string> Outputs { get; }

    /// <summary>Writes the outputs, the same bytes for the same inputs, and reports what is wrong with the inputs.</summary>
    void Run(StepContext context);
}
