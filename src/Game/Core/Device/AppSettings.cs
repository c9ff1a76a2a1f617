namespace Greenstack.Game;

/// <summary>What a deployment or a developer sets for a run. The default addresses are those of the local services.</summary>
public sealed record AppSettings
{
    public static AppSettings Current => World.Shared<AppSettings>();

    public string BackendUrl { get; init; } = LocalAddresses.Backend;

    /// <summary>It only knows simulated players, and screens that show any say so.</summary>
    public bool IsBackendLocal => BackendUrl == LocalAddresses.Backend;

    /// <summary>The server of design data, texts and bundles.</summary>
    public string ContentServerUrl { get; init; } = LocalAddresses.ContentServer;

    /// <summary>The service that verifies the receipts of purchases.</summary>
    public string ReceiptServiceUrl { get; init; } = LocalAddresses.ReceiptService;

    /// <summary>The game's name at the app store.</summary>
    public string ApplicationId { get; init; } = "com.greenstack.game";

    /// <summary>The game's name at the attribution service.</summary>
    public string AttributionAppToken { get; init; } = "greenstack00";

    /// <summary>Put before a request's data when it is signed. The backend must use the same one.</summary>
    public string SigningSalt { get; init; } = "greenstack-local-salt";

    /// <summary>The ad network's id for the game: eight hexadecimal digits.</summary>
    public string AdAppKey { get; init; } = "00000000";

    /// <summary>The key for the product analytics. The local log accepts any.</summary>
    public string AnalyticsApiKey { get; init; } = new('0', 32);

    /// <summary>Switches on the developer tools and the development values of the local configuration.</summary>
    public bool DevelopmentMode { get; init; }

    /// <summary>The device reports no internet. It can be switched while the game runs.</summary>
    public bool Offline { get; set; }

    /// <summary>The game starts as if the tutorials had been finished.</summary>
    public bool SkipTutorial { get; init; }

    /// <summary>The device's language by its English name, such as "German".</summary>
    public string SystemLanguage { get; init; } = nameof(SupportedLanguage.English);

    /// <summary>The address of a file or folder on the content server.</summary>
    public string ContentUrl(string path) => $"{ContentServerUrl.TrimEnd('/')}/{path}";
}
