namespace Greenstack.Engine;

/// <summary>Hands an address to the operating system. Callers see to it that the address is harmless.</summary>
public interface ILinkOpener
{
    /// <summary>False when nothing could open it.</summary>
    bool Open(Uri address);
}
