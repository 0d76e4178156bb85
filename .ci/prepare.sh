# Provides what play and check need: the .NET SDK, a few system packages, a display. Both read this file.

say_and_end() { echo "$*" >&2; exit 1; }

command -v dotnet >/dev/null || say_and_end "The .NET SDK 10 is missing. Install it from https://dot.net, then try again."
[ "$(dotnet --version 2>/dev/null | cut -d. -f1)" -ge 10 ] 2>/dev/null || say_and_end "The .NET SDK 10 is needed; this one is older: $(dotnet --version 2>&1 | head -n 1)"
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

# Installs the Debian packages that are missing, if the user may do that.
# The game may do without one that can't be installed: it finds another font, or the package has a new name.
need() {
  command -v dpkg-query >/dev/null || return 0
  local missing=()
  for package in "$@"; do
    dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q '^install ok' || missing+=("$package")
  done
  [ ${#missing[@]} -gt 0 ] || return 0
  local as_root=()
  [ "$(id -u)" = 0 ] || as_root=(sudo -n)
  if [ "$(id -u)" != 0 ] && ! sudo -n true 2>/dev/null; then
    echo "Some packages are missing. If the game doesn't start or looks wrong, type this, then try again:  sudo apt-get install ${missing[*]}" >&2
    return 0
  fi
  echo "Installing ${missing[*]}" >&2
  "${as_root[@]}" apt-get update -qq >&2 || true
  apt_install "${missing[@]}" || for package in "${missing[@]}"; do
    apt_install "$package" || echo "Going on without $package." >&2
  done
}
apt_install() { "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >&2; }

need libfontconfig1 fonts-vollkorn fonts-noto-cjk

# Gives this script a virtual display if it has none.
need_display() {
  need libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2 libxss1
  [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || return 0
  case "$(uname)" in Linux) ;; *) return 0 ;; esac
  need xvfb xauth
  echo "There is no display: the window opens on a virtual one." >&2
  on_display=(xvfb-run -a -s "-screen 0 3840x2160x24 -noreset") # noreset: otherwise it restarts after each window, and the next one has to wait
}
on_display=()

# Lists the files that programs are compiled from. Further arguments select some of them: -newer FILE.
code() {
  (cd "$top" && find src tests Directory.* \( -name bin -o -name obj \) -prune -o \
    \( -name '*.cs' -o -name '*.csproj' -o -name '*.props' -o -path '*/Sound/*.txt' -o -name sounds.txt \) "$@" -print)
}

# once FILE COMMAND…: runs a command, unless it has run since the code last changed. The file remembers that.
once() {
  local done=$1
  if [ -f "$done" ] && [ -z "$(code -newer "$done")" ] && [ "$(code | sort)" = "$(cat "$done")" ]; then return; fi
  if [ -f "$done" ]; then echo "The code has changed and is built again." >&2
  else echo "Building it for the first time takes about a minute." >&2; fi
  mkdir -p "${done%/*}"
  touch "$done.begun"
  "${@:2}"
  code | sort >"$done"
  touch -r "$done.begun" "$done"
}

# Compiles, and prints nothing unless something is wrong. "dotnet build" would always add a summary.
build() { dotnet msbuild -nologo -v:quiet -p:Configuration=Release "$@"; }

# run PROGRAM ARGUMENT…: builds a program and starts it.
run() {
  local project=$top/$1 how=(-restore)
  if [ -f "$project/obj/done" ]; then
    if [ -z "$(code -name '*.*pro*' -newer "$project/obj/done")" ]; then how=(); fi # no project has changed
    how+=(-m:1) # little has changed, and one builder is done before eight have started
  fi
  once "$project/obj/done" build "$project" "${how[@]}"
  exec "$project/bin/Release/net10.0/${1##*/}" "${@:2}"
}

# publish PROGRAM FOLDER: compiles a program ahead of time, which makes it start a fifth faster.
publish() {
  once "$2/done" dotnet publish "$top/$1" -c Release --use-current-runtime --no-self-contained -p:PublishReadyToRun=true -o "$2" -v quiet >&2
}
