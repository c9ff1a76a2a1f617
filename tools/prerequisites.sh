# What ./play and ./check share: they look for what the machine lacks, and install it if they may.

fail() {
    echo "$1" >&2
    exit 1
}

need_dotnet() {
    export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1
    dotnet --list-sdks 2>/dev/null | grep -E '^[1-9][0-9]\.' >/dev/null ||
        fail "Greenstack needs the .NET 10 SDK: get it from https://dotnet.microsoft.com/download and try again."
}

# need_packages NAME...: checks Debian packages. Other systems have their contents anyway, or the game says what is missing.
need_packages() {
    [ -e /etc/debian_version ] && command -v dpkg-query >/dev/null || return 0
    local package missing=() elevate=()
    for package in "$@"; do
        dpkg-query --show --showformat='${Status}\n' "$package" 2>/dev/null | grep 'ok installed' >/dev/null || missing+=("$package")
    done
    [ ${#missing[@]} -gt 0 ] || return 0

    local advice="Some packages are missing: run 'sudo apt-get install ${missing[*]}' and try again."
    if [ "$(id -u)" -ne 0 ]; then
        sudo -n true 2>/dev/null || fail "$advice"
        elevate=(sudo -n)
    fi
    echo "Installing ${missing[*]} ..." >&2
    "${elevate[@]}" apt-get update -qq >/dev/null || true
    "${elevate[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends "${missing[@]}" >/dev/null ||
        fail "$advice"
}

need_graphics() {
    need_packages libgl1 libgl1-mesa-dri libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2
}

need_virtual_screen() {
    need_packages xvfb xauth xdotool
}

# build ARGUMENT...: prints nothing unless it fails.
build() {
    local output
    echo "Building ..." >&2
    output=$(dotnet build "$@" --verbosity quiet 2>&1) || fail "$output"
}
