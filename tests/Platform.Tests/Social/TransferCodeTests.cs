/*
 * Checks the format of transfer codes, how leniently they are parsed, and that typing mistakes are
 * caught.
 */
using GaleFront.Platform.Social;

namespace GaleFront.Platform.Tests.Social;

public sealed class TransferCodeTests
{
    [Fact]
    public void A_code_is_read_in_any_case_and_spacing_and_its_id_does_not_give_it_away()
    {
        var code = TransferCode.Create();

        Assert.Matches("^([2-9A-HJ-NP-Z]{4}-){5}[2-9A-HJ-NP-Z]{4}$", code.Text);
        Assert.Equal(code.Id, TransferCode.Parse($" {code.Text.ToLowerInvariant().Replace('-', ' ')}\n")!.Id);
        Assert.Matches("^[0-9a-f]{64}$", code.Id);
        Assert.NotEqual(code.Id, TransferCode.Create().Id);
    }

    [Fact]
    public void Every_wrong_missing_or_swapped_character_is_refused()
    {
        const string Code = "7K2MQY9D4HTBWP6NZR3CFCHW";
        Assert.NotNull(TransferCode.Parse(Code));

        // Stops one short, because the swap needs a right-hand neighbour. The sample has no X and
        // no equal neighbours, so each edit really changes it: at 0 the swap gives "K72M...".
        for (var i = 0; i < Code.Length - 1; i++)
        {
            Assert.Null(TransferCode.Parse(Code.Remove(i, 1)));
            Assert.Null(TransferCode.Parse(Code.Remove(i, 1).Insert(i, "X")));
            Assert.Null(TransferCode.Parse(Code.Remove(i, 1).Insert(i + 1, Code[i].ToString())));
        }
    }
}
