using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace ContentTool.Build;

/// <summary>
/// Bakes only the files that are out of date. A hash of the texts and the code that made a file is stored beside it, so that changes
/// elsewhere in the tool do not rebuild it.
/// </summary>
public sealed class BakeCache(StepContext context, string kind, string sources = "baking/")
{
    /// <summary>Time without any message after which the tool prints its progress.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    readonly byte[] _tool = HashOfTool(sources);

    /// <summary>Bakes all outdated files on all cores, and deletes results that are no longer needed.</summary>
    public void Bake(IReadOnlyList<BakeJob> jobs)
    {
        var marks = context.OutputPath(Path.Combine(".baked", kind));
        Directory.CreateDirectory(marks);
        var wanted = jobs.Select(j => MarkOf(j.Output)).ToHashSet();
        foreach (var old in Directory.GetFiles(marks).Where(f => !wanted.Contains(Path.GetFileName(f))))
        {
            File.Delete(Path.Combine(context.Output, File.ReadLines(old).First()));
            File.Delete(old);
        }
        var faults = new List<TextFault>();
        var done = 0;
        var silence = Stopwatch.StartNew();
        // Starts the longest jobs first and hands them out one at a time, so that no core has several of them left at the end.
        var order = jobs.OrderByDescending(job => job.Inputs.Sum(input => new FileInfo(Path.Combine(context.Content, input)).Length));
        // Limits the number of threads. Otherwise the system would start more of them while jobs wait, and each new job needs memory.
        var most = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering), most, job =>
        {
            var found = Bake(job, marks);
            lock (faults)
            {
                faults.AddRange(found);
                done++;
                if (silence.Elapsed < Patience)
                    return;
                context.Tell($"{kind}: {done} of {jobs.Count}");
                silence.Restart();
            }
        });
        // Reports each fault only once, although files that several others use are read several times.
        foreach (var (file, line, message) in faults.Select(f => (f.File, f.Line, f.Message)).Distinct().OrderBy(f => f.File, StringComparer.Ordinal).ThenBy(f => f.Line))
            context.Error(file, line, message);
    }

    List<TextFault> Bake(BakeJob job, string marks)
    {
        var output = context.OutputPath(job.Output);
        var mark = Path.Combine(marks, MarkOf(job.Output));
        var content = $"{job.Output}\n{Hash(job.Inputs)}";
        if (File.Exists(output) && File.Exists(mark) && File.ReadAllText(mark) == content)
            return [];
        File.Delete(mark);
        var found = new List<TextFault>();
        byte[] bytes = [];
        try
        {
            bytes = job.Bake(found.Add);
        }
        catch (Exception e)
        {
            // An unexpected error stops only this file; all others are baked.
            found.Add(new(job.Inputs.First(), 0, $"This cannot be baked: {e.Message}"));
        }
        if (found.Count == 0)
        {
            File.WriteAllBytes(output, bytes);
            File.WriteAllText(mark, content);
        }
        return found;
    }

    static string MarkOf(string output) => output.Replace('/', '+');

    string Hash(IEnumerable<string> inputs)
    {
        using var sha = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        sha.AppendData(_tool);
        foreach (var input in inputs.Order(StringComparer.Ordinal))
        {
            sha.AppendData(Encoding.UTF8.GetBytes(input + "\n"));
            sha.AppendData(File.ReadAllBytes(Path.Combine(context.Content, input)));
        }
        return Convert.ToHexStringLower(sha.GetHashAndReset());
    }

    /// <summary>Hash of the tool's own source code on which the result depends. That source code is embedded in the tool.</summary>
    static byte[] HashOfTool(string sources)
    {
        using var sha = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var assembly = typeof(BakeCache).Assembly;
        foreach (var name in assembly.GetManifestResourceNames().Where(n => n.StartsWith(sources, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var source = assembly.GetManifestResourceStream(name)!;
            var bytes = new byte[source.Length];
            source.ReadExactly(bytes);
            sha.AppendData(bytes);
        }
        return sha.GetHashAndReset();
    }
}
