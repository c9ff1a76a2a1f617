namespace Greenstack.Bench;

/// <summary>A benchmark is one class with this contract; the program finds it by itself.</summary>
internal interface IBenchmark
{
    IEnumerable<Figure> Measure();
}
