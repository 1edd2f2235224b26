/*
 * Carries a duel over a pair of streams in a binary form without tags or versions, so each Read
 * must mirror its Write field by field. The server writes the plan, then alternates between
 * writing inputs and reading a step; the host does the reverse. Reads block until data comes, and
 * a stream that ends throws EndOfStreamException, which Program takes as its signal to stop.
 */
using System.Text.Json;

namespace GaleFront.Duel;

/// <summary>Either end of the talk between a server and a host's process: the plan once, then inputs and steps in turn.</summary>
internal sealed class DuelPipe(Stream input, Stream output) : IDisposable
{
    private readonly BinaryReader reader = new(new BufferedStream(input));
    private readonly BinaryWriter writer = new(new BufferedStream(output));

    public DuelPlan ReadPlan() => JsonSerializer.Deserialize<DuelPlan>(reader.ReadString())!;

    public List<DuelInput> ReadInputs() => ReadList(() => new DuelInput(reader.ReadInt32(), MessageCodec.Read(reader)));

    /// <summary>
    /// Arguments are evaluated from left to right, which makes their order here the order on the
    /// wire.
    /// </summary>
    public DuelStep ReadStep() => new(
        ReadList(() => MessageCodec.Read(reader)),
        ReadList(reader.ReadString),
        ReadList(() => new DuelUnit(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32())),
        reader.ReadBoolean() ? JsonSerializer.Deserialize<DuelResult>(reader.ReadString()) : null);

    public void Write(DuelPlan plan)
    {
        writer.Write(JsonSerializer.Serialize(plan));
        // Without the flush the plan could stay in the buffer while both ends wait for each other.
        writer.Flush();
    }

    public void Write(IReadOnlyList<DuelInput> inputs)
    {
        WriteList(inputs, input =>
        {
            writer.Write(input.Seat);
            MessageCodec.Write(writer, input.Message);
        });
        writer.Flush();
    }

    public void Write(DuelStep step)
    {
        WriteList(step.Messages, message => MessageCodec.Write(writer, message));
        WriteList(step.Errors, writer.Write);
        WriteList(step.Units, unit =>
        {
            writer.Write(unit.Id);
            writer.Write(unit.Health);
            writer.Write(unit.Cell);
        });
        // This flag tells ReadStep whether a result follows; until the battle is won, none does.
        writer.Write(step.Result is not null);
        if (step.Result is not null)
        {
            writer.Write(JsonSerializer.Serialize(step.Result));
        }

        writer.Flush();
    }

    /// <summary>Leaves out the buffers: what a broken pipe has not taken can't be flushed any more.</summary>
    public void Dispose()
    {
        input.Dispose();
        output.Dispose();
    }

    /// <summary>
    /// The spread runs all the reads at once, before the next field is touched. A count of 0 gives
    /// an empty list.
    /// </summary>
    private List<T> ReadList<T>(Func<T> read) => [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => read())];

    private void WriteList<T>(IReadOnlyList<T> items, Action<T> write)
    {
        writer.Write(items.Count);
        foreach (var item in items)
        {
            write(item);
        }
    }
}
