/*
 * Checks how LaunchOptions.Parse reads a command line and what it refuses.
 */
using Greenstack.Desktop;

namespace Greenstack.Tests;

public sealed class LaunchOptionsTests
{
    [Fact]
    public void OptionsWithAndWithoutAValueMix()
    {
        var options = LaunchOptions.Parse(["--data", "some folder", "--dev"]);

        Assert.Equal(Path.GetFullPath("some folder"), options.Data.Path);
        Assert.True(options.IsDeveloper);
        Assert.False(options.OpensGallery);
    }

    /// <summary>
    /// In order: an unknown name, a value left out, another option where the value belongs, and an
    /// empty value. The message has to name the first argument.
    /// </summary>
    [Theory]
    [InlineData("--dve")]
    [InlineData("--data")]
    [InlineData("--data", "--dev")]
    [InlineData("--data", "")]
    public void AMistakeIsRefusedByName(params string[] arguments) =>
        Assert.Contains(arguments[0], Assert.Throws<FormatException>(() => LaunchOptions.Parse(arguments)).Message);
}
