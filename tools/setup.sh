# Sourced by ./play and ./test, which say where the project lies in $root: sees to it that what the program leans on is there.

if ! command -v dotnet >/dev/null; then
  echo "The .NET 10 SDK is missing: https://dot.net/download" >&2
  exit 1
fi

# Prints the Debian packages whose files are missing. Only Linux needs any.
missing_packages() {
  local known; known=$( (ldconfig -p || /sbin/ldconfig -p) 2>/dev/null)
  has() { grep -q "$1" <<<"$known"; }
  has 'libGL\.so\.1' || echo libgl1
  compgen -G '/usr/lib*/dri/*_dri.so' >/dev/null || compgen -G '/usr/lib/*/dri/*_dri.so' >/dev/null || echo libgl1-mesa-dri
  has 'libfontconfig\.so\.1' || echo libfontconfig1
  has 'libX11\.so\.6' || echo libx11-6
  has 'libXext\.so\.6' || echo libxext6
  if [ -z "$DISPLAY$WAYLAND_DISPLAY" ]; then
    command -v Xvfb >/dev/null || echo xvfb
    command -v xauth >/dev/null || echo xauth
  fi
}

# Runs a command where windows can open: on this desktop, or on a virtual one.
with_display() {
  if [ "$(uname)" = Linux ] && [ -z "$DISPLAY$WAYLAND_DISPLAY" ]; then
    echo "No display here: using a virtual one." >&2
    xvfb-run -a -s "-screen 0 1920x1080x24" "$@"
  else
    "$@"
  fi
}

# Compiles the game ahead, into out/game, unless nothing has changed since.
build_game() {
  local built=$root/out/built log
  if [ -e "$built" ] && [ -z "$(find "$root"/src "$root"/Directory.* \( -name bin -o -name obj \) -prune -o -newer "$built" -print -quit)" ]; then return; fi
  echo "Building…" >&2
  log=$(dotnet publish "$root/src/Desktop" -c Release --ucr --self-contained false -o "$root/out/game" -v q -nologo) || { echo "$log" >&2; exit 1; }
  touch "$built"
}

if [ "$(uname)" = Linux ]; then
  # Or the window would complain that there is no Wayland.
  [ -n "$WAYLAND_DISPLAY" ] || export SDL_VIDEO_DRIVER=x11
  packages=$(missing_packages | tr '\n' ' ')
  if [ -n "$packages" ]; then
    if command -v apt-get >/dev/null && [ "$(id -u)" = 0 ]; then
      echo "Installing $packages" >&2
      { apt-get update -q && DEBIAN_FRONTEND=noninteractive apt-get install -y -q --no-install-recommends $packages; } >/dev/null || exit 1
    else
      echo "Some system libraries are missing. On Debian and its kin this line installs them:" >&2
      echo "  sudo apt-get install -y $packages" >&2
      exit 1
    fi
  fi
fi
