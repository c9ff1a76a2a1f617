/*
 * Fixes the JSON form of saved members with a small Sample class: what is written and under which
 * key, which spellings are read back, and which texts TryRead must refuse without throwing.
 */
namespace Greenstack.Tests;

public sealed class GameJsonTests
{
    /// <summary>
    /// Infinity is written as a text, since JSON has no such number. Scratch is left out, and the
    /// unmarked getter must not even be called.
    /// </summary>
    [Fact]
    public void FieldsAndMarkedMembersAreWrittenUnderTheirKeys() => Assert.Equal(
        """{"Id":"a","c":"Infinity","Rarity":2,"Note":null,"Tags":[],"hidden":7,"Rank":3}""",
        GameJson.Write(new Sample("a") { Cash = double.PositiveInfinity, Rarity = RarityLevels.Epic }));

    [Theory]
    [InlineData("""{"Id":"a","c":5,"Rarity":1}""")]
    [InlineData("""{"id":"a","CASH":5,"rarity":"Rare"}""")]
    [InlineData("""{"Id":"a","money":5,"Rarity":1,"Tags":null,"Rank":9,"Scratch":9,"Unheard":{"x":[1]}}""")]
    public void EverySpellingOfAKeyIsReadAndDefaultsAreKept(string text)
    {
        Sample? read = GameJson.Read<Sample>(text);

        Assert.NotNull(read);
        // Scratch keeps its 1 although one text says 9, and a null for Tags leaves the empty list
        // in place.
        Assert.Equal(("a", 5, RarityLevels.Rare, 1), (read.Id, read.Cash, read.Rarity, read.Scratch));
        Assert.Empty(read.Tags);
    }

    /// <summary>
    /// Some of these parse but don't fit: null for a plain number, 1e30 for an enum, a name the
    /// enum lacks.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("""{"Id":"a","c":""")]
    [InlineData("""{"Id":"a","c":null}""")]
    [InlineData("""{"Id":"a","Rarity":1e30}""")]
    [InlineData("""{"Id":"a","Rarity":{}}""")]
    [InlineData("""{"Id":"a","Rarity":"Mythic"}""")]
    public void DamagedTextIsReportedWithoutAnException(string text) => Assert.False(GameJson.TryRead(text, out Sample? _));

    public sealed class Sample(string id)
    {
        public string Id = id;
        [JsonKey("c"), JsonAlias("money")] public double Cash;
        public RarityLevels Rarity;
        public string? Note;
        public List<string> Tags = [];
        [NotSaved] public int Scratch = 1;
        [Saved] private readonly int hidden = 7;

        /// <summary>
        /// It is written as 7 - 4 = 3 and has no setter, so a Rank in the text is passed over when
        /// read.
        /// </summary>
        [Saved] public int Rank => hidden - 4;

        public int MakesARecord => throw new InvalidOperationException("A getter was asked.");
    }
}
