#!/usr/bin/env bash
# Publishes the game and the relay, each a single program that needs no SDK, to artifacts/dist. Name runtimes to publish only those.
set -euo pipefail
cd "$(dirname "$0")"

runtimes=("$@")
[ $# -gt 0 ] || runtimes=(linux-x64 win-x64 osx-arm64 osx-x64)

for runtime in "${runtimes[@]}"; do
  folder="artifacts/dist/verdane-$runtime"
  rm -rf "$folder"
  for program in Desktop Relay; do
    # Compiled ahead, or the first shot and the first look at each window would wait for the compiler.
    dotnet publish "src/Verdane.$program" -c Release -r "$runtime" --self-contained -o "$folder" -nodeReuse:false \
      -p:PublishReadyToRun=true -p:PublishSingleFile=true
  done
  for program in "$folder"/Verdane.Desktop*; do
    mv "$program" "${program/.Desktop/}"
  done
  rm -f "$folder"/*.json "$folder"/*.pdb
  cp src/Verdane.Desktop/PLAYING.txt "$folder"
done
